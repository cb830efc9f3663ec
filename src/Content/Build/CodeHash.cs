using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Tarvik.Content;

/// <summary>
/// A fingerprint of a routine and of all the project's code that it can reach. It decides which content must be
/// built again: whatever a change does not touch keeps its fingerprint.
/// </summary>
public static class CodeHash
{
    private static readonly Dictionary<short, OpCode> OpCodes = typeof(OpCodes).GetFields()
        .Select(f => (OpCode)f.GetValue(null)!).ToDictionary(o => o.Value);

    private static readonly ConcurrentDictionary<MethodBase, (string Text, MethodBase[] Calls)> Known = new();

    public static string Of(MethodBase root, IEnumerable<string> alsoIn)
    {
        var text = new StringBuilder();
        foreach (string line in Reach(root).Select(m => Known[m].Text).Concat(alsoIn).Order(StringComparer.Ordinal))
            text.Append(line).Append('\n');
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())))[..32];
    }

    /// <summary>The routine itself and all of the project's code that it may run.</summary>
    public static IReadOnlyCollection<MethodBase> Reach(MethodBase root)
    {
        var reached = new HashSet<MethodBase>();
        var open = new Stack<MethodBase>([root]);
        while (open.TryPop(out var method))
        {
            if (!reached.Add(method)) continue;
            foreach (var call in Known.GetOrAdd(method, Read).Calls) open.Push(call);
        }
        return reached;
    }

    private static bool IsOurs(MemberInfo member) => member.Module.Assembly.GetName().Name!.StartsWith("Tarvik", StringComparison.Ordinal);

    /// <summary>One method as text that does not change from build to build, and the project's methods it refers to.</summary>
    private static (string, MethodBase[]) Read(MethodBase method)
    {
        var calls = new List<MethodBase>();
        var text = new StringBuilder(Describe(method));
        var body = method.GetMethodBody();
        if (body == null) return (text.ToString(), Overriders(method));
        byte[] il = body.GetILAsByteArray()!;
        var typeArguments = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (int at = 0; at < il.Length;)
        {
            short code = il[at++];
            if (code == 0xFE) code = (short)(0xFE00 | il[at++]);
            var op = OpCodes[code];
            text.Append(' ').Append(op.Name);
            switch (op.OperandType)
            {
                case OperandType.InlineNone:
                    break;
                case OperandType.InlineString:
                    text.Append('"').Append(method.Module.ResolveString(BitConverter.ToInt32(il, at)));
                    at += 4;
                    break;
                case OperandType.InlineField:
                case OperandType.InlineMethod:
                case OperandType.InlineTok:
                case OperandType.InlineType:
                    var member = method.Module.ResolveMember(BitConverter.ToInt32(il, at), typeArguments, methodArguments)!;
                    text.Append(Describe(member));
                    Follow(member, calls);
                    at += 4;
                    break;
                case OperandType.InlineSig:
                    at += 4;
                    break;
                case OperandType.InlineSwitch:
                    int size = 4 + 4 * BitConverter.ToInt32(il, at);
                    text.Append(Convert.ToHexString(il, at, size));
                    at += size;
                    break;
                default:
                    int width = op.OperandType switch
                    {
                        OperandType.InlineI8 or OperandType.InlineR => 8,
                        OperandType.InlineVar => 2,
                        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                        _ => 4,
                    };
                    text.Append(Convert.ToHexString(il, at, width));
                    at += width;
                    break;
            }
        }
        return (text.ToString(), [.. calls]);
    }

    /// <summary>Constant tables appear as fields that the compiler names by the hash of their bytes.</summary>
    private static string Describe(MemberInfo member) => $"{member.DeclaringType}.{member}";

    private static void Follow(MemberInfo member, List<MethodBase> calls)
    {
        if (!IsOurs(member)) return;
        if (member is MethodBase method)
        {
            calls.Add(method);
            if (method.IsVirtual) calls.AddRange(Overriders(method));
        }
        var type = member as Type ?? member.DeclaringType;
        if (type?.TypeInitializer is { } initializer) calls.Add(initializer);
        if (type != null && IsStateMachine(type))
            calls.Add(type.GetMethod("MoveNext", BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!);
    }

    /// <summary>
    /// The compiler moves a routine that yields or awaits into a class of its own and leaves a stub that only creates it:
    /// nothing in the project's code calls what was written.
    /// </summary>
    private static bool IsStateMachine(Type type) => type.Name.StartsWith('<')
        && (typeof(System.Collections.IEnumerator).IsAssignableFrom(type) || typeof(IAsyncStateMachine).IsAssignableFrom(type));

    private static MethodBase[] Overriders(MethodBase method)
    {
        if (method is not MethodInfo { IsVirtual: true } virtualMethod || method.DeclaringType is not { } declaring) return [];
        return [.. declaring.Assembly.GetTypes()
            .Where(t => t != declaring && declaring.IsAssignableFrom(t))
            .SelectMany(t => t.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(m => m.IsVirtual && (m.Name == virtualMethod.Name || m.Name.EndsWith("." + virtualMethod.Name, StringComparison.Ordinal)))];
    }
}
