/*
 * The constructor copies the static fields of the given classes and Restore writes them back as
 * often as it is called, so it must be built before the game changes them.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tarvik;

/// <summary>Keeps what the static fields of some classes began with, and gives it back to them.</summary>
internal sealed class FirstValues
{
    private readonly List<(FieldInfo Field, object? Value)> values = [];

    public FirstValues(params Type[] classes)
    {
        foreach (var type in classes)
        {
            // Static initializers run here if they haven't yet, so the values read below are
            // theirs.
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                object? value = field.IsLiteral ? null : field.GetValue(null);
                // Fixed arrays are filled anew, tables of rows are never written.
                if (value is Array array && (array.GetType().GetElementType()!.IsValueType || IsEmpty(array)))
                    values.Add((field, array.Clone()));
                else if (!field.IsLiteral && !field.IsInitOnly) values.Add((field, value));
            }
        }
    }

    public void Restore()
    {
        foreach (var (field, value) in values)
        {
            // A readonly field can't be set again, so its array is refilled in place. Other fields
            // get a new clone, which keeps the stored array unchanged for the next Restore.
            if (value is Array first && field.IsInitOnly) Array.Copy(first, (Array)field.GetValue(null)!, first.Length);
            else if (value is Array other) field.SetValue(null, other.Clone());
            else field.SetValue(null, value);
        }
    }

    /// <summary>
    /// True for length zero too.
    /// </summary>
    private static bool IsEmpty(Array array)
    {
        foreach (object? item in array)
        {
            if (item != null) return false;
        }
        return true;
    }
}
