using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tarvik.Engine;

/// <summary>
/// What .NET does when code is used for the first time, done beforehand. In play it would come all at once, with the first
/// shot or the first touch, and show as a picture that comes late.
/// </summary>
public static class FirstUse
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static
        | BindingFlags.Instance;

    /// <summary>
    /// Fills the static fields of all classes. On the caller's thread: two threads that fill them could see them half done.
    /// </summary>
    public static void FillStatics(params Assembly[] assemblies)
    {
        // Colours and other records of numbers are compared by it.
        _ = EqualityComparer<float>.Default;
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        {
            if (type is { TypeInitializer: not null, ContainsGenericParameters: false })
                RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        }
    }

    /// <summary>Compiles all methods in the background, in less than a second.</summary>
    public static Task Compile(params Assembly[] assemblies) => Task.Run(() =>
    {
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        {
            // Those of delegates have no code of their own.
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(Delegate))) continue;
            foreach (var method in type.GetMethods(All)) Compile(method);
            foreach (var constructor in type.GetConstructors(All)) Compile(constructor);
        }
    });

    private static void Compile(MethodBase method)
    {
        if (!method.IsAbstract && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
