/*
 * Reaches fields, properties and list elements by reflection, along a path such as
 * GV.The_Heros.ox.Position. Start cuts the path and finds the class or object it begins with, Get
 * goes one member further, and Show turns what is reached into text. Writing goes down the same
 * way by recursion, has Parse make the value, and hands changed structs back up. Nothing is kept
 * between calls, so the class, and where needed its instance, is looked up anew. Unknown names end
 * in an ArgumentException, which Run shows as the value of a watched state.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>
/// Any state of the games by its name: a class with its fields and properties (of the class itself, or of its first
/// instance in the scene), or an object of the scene after an @. Places in lists stand in brackets.
/// </summary>
internal static class State
{
    /// <summary>
    /// Even so, reflection leaves out the private members of base classes, which is why Find climbs
    /// through them itself.
    /// </summary>
    private const BindingFlags Everything = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static
        | BindingFlags.FlattenHierarchy;

    /// <exception cref="ArgumentException">There is no such state.</exception>
    public static string Read(string path)
    {
        var (at, type, rest) = Start(path);
        // A null object with a type means the class itself, as at the start; both null means that
        // the last member was null. After each member the type is that of the actual object, so
        // members of a derived class are found too.
        foreach (string member in rest)
        {
            if (at == null && type == null) return "null, so there is nothing further";
            at = Get(ref type, at, member);
            type = at?.GetType();
        }
        return Show(at);
    }

    /// <summary>
    /// The path needs at least one member after the class or object, since that is what gets the
    /// value.
    /// </summary>
    public static void Write(string path, string value)
    {
        var (at, type, rest) = Start(path);
        Write(type!, at, rest, value);
    }

    private static (object? At, Type? Type, string[] Members) Start(string path)
    {
        // Brackets become parts of their own: "A.list[3].x" is cut into A, list, [3] and x.
        string[] parts = path.Replace("[", ".[").Split('.');
        if (parts[0].StartsWith('@'))
        {
            var found = World.Find(parts[0][1..]) ?? throw new ArgumentException($"No active object is named \"{parts[0][1..]}\".");
            return (found, typeof(SceneObject), parts[1..]);
        }
        foreach (var assembly in GameSetup.Assemblies)
        {
            foreach (var type in assembly.GetTypes())
            {
                // Namespaces don't count: the first class of that name wins, in the order of the
                // assemblies.
                if (type.Name == parts[0]) return (null, type, parts[1..]);
            }
        }
        throw new ArgumentException($"There is no class named \"{parts[0]}\".");
    }

    private static object? Get(ref Type? type, object? at, string name)
    {
        if (name.StartsWith('['))
        {
            // A list that is made only later may be watched from the start.
            int place = int.Parse(name[1..^1], CultureInfo.InvariantCulture);
            // Beyond the end it gives null, not an error.
            return place < ((IList)at!).Count ? ((IList)at)[place] : null;
        }
        var member = Find(type!, name);
        // Static members take no object. Others take the one reached so far or, right after a
        // class name, its first instance in the scene.
        return member is FieldInfo field ? field.GetValue(field.IsStatic ? null : at ?? Instance(type!))
            : ((PropertyInfo)member).GetValue(((PropertyInfo)member).GetMethod!.IsStatic ? null : at ?? Instance(type!));
    }

    /// <summary>Records are copied when they are read, so they are put back on the way out.</summary>
    private static object? Write(Type type, object? at, string[] rest, string value)
    {
        string name = rest[0];
        if (name.StartsWith('['))
        {
            var list = (IList)at!;
            int i = int.Parse(name[1..^1], CultureInfo.InvariantCulture);
            // The type comes from the element that stands there now, so there has to be one.
            list[i] = rest.Length == 1 ? Parse(value, list[i]!.GetType()) : Write(list[i]!.GetType(), list[i], rest[1..], value);
            return at;
        }
        var member = Find(type, name);
        bool isStatic = member is FieldInfo { IsStatic: true } or PropertyInfo { GetMethod.IsStatic: true };
        // Found once and kept, so that reading the member and putting it back concern the same
        // instance.
        if (!isStatic) at ??= Instance(type);
        var memberType = member is FieldInfo f ? f.FieldType : ((PropertyInfo)member).PropertyType;
        object? inner = rest.Length == 1 ? Parse(value, memberType) : Get(ref type!, at, name);
        if (rest.Length > 1)
        {
            inner = Write(inner!.GetType(), inner, rest[1..], value);
            // An object of a class has been changed in place; putting it back isn't needed, and
            // its property may have no setter.
            if (!inner!.GetType().IsValueType) return at;
        }
        if (member is FieldInfo field) field.SetValue(isStatic ? null : at, inner);
        else if (((PropertyInfo)member).CanWrite) ((PropertyInfo)member).SetValue(isStatic ? null : at, inner);
        return at;
    }

    /// <summary>
    /// The nearest class wins, and within it a field goes before a property.
    /// </summary>
    private static MemberInfo Find(Type type, string name)
    {
        for (var t = type; t != null; t = t.BaseType)
        {
            if (t.GetField(name, Everything) is { } field) return field;
            if (t.GetProperty(name, Everything) is { } property) return property;
        }
        // The list helps whoever mistyped a name. Names with a < are left out; they belong to the
        // hidden fields behind properties.
        throw new ArgumentException($"{type.Name} has no \"{name}\". It has: {string.Join(", ", type.GetMembers(Everything).Where(m => m is FieldInfo or PropertyInfo).Select(m => m.Name).Where(n => !n.Contains('<')))}");
    }

    private static object Instance(Type type)
    {
        var found = new List<Component>();
        foreach (var root in World.Roots) root.GetComponentsInChildren(found);
        // Instances of derived classes count as well, and the order of the roots decides which is
        // first.
        return found.Find(type.IsInstanceOfType) ?? throw new ArgumentException($"There is no {type.Name} in the scene.");
    }

    private static object? Parse(string text, Type type)
    {
        // Holds for strings too, so the text "null" itself can't be written.
        if (text == "null") return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Convert.ChangeType can't make nullables or enums from text, hence the steps before it.
        // Nor can it make a vector, whose X, Y and Z have to be written one by one.
        return type.IsEnum ? Enum.Parse(type, text) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
    }

    private static string Show(object? value)
    {
        switch (value)
        {
            case null:
                return "null";
            // Has to come before the lists, because a string is also a sequence, of its
            // characters.
            case string text:
                return text;
            case SceneObject o:
                return $"{o.Name} at {o.Position}{(o.IsActive ? "" : ", inactive")}";
            case Component c:
                return $"{c.GetType().Name} on {Show(c.Object)}";
            case IEnumerable list:
                // One more than is shown, only to learn whether there are more, without going
                // through a long list.
                var shown = list.Cast<object?>().Take(33).Select(Show).ToList();
                return $"[{string.Join(", ", shown.Take(32))}{(shown.Count > 32 ? ", …" : "")}]";
        }
        var type = value.GetType();
        // Types with a ToString of their own, as records have, speak for themselves; numbers keep
        // the decimal point in any culture.
        if (type.IsPrimitive || type.IsEnum || type.Namespace == "System.Numerics" || type.GetMethod("ToString", [])!.DeclaringType == type)
            return Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        // Fields that hold objects of classes, strings aside, show only a mark, as following them
        // could lead round in circles.
        return $"{type.Name} {{ {string.Join(", ", type.GetFields(BindingFlags.Public | BindingFlags.Instance).Select(f => $"{f.Name} = {(f.FieldType.IsClass && f.FieldType != typeof(string) ? "…" : Show(f.GetValue(value)))}"))} }}";
    }
}
