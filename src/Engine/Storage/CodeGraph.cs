/*
 * Computes one number for a set of methods and types from the IL and names of what they reach.
 * HashFrom walks a graph whose nodes are pairs of module and token. Read builds a node on its
 * first visit: a method's uses come from its instructions through ReadBody, a type's from its
 * virtual methods, base type and interfaces. AddMember and AddType decide which edges exist, and
 * IsOwn ends the walk at foreign assemblies. Nodes, names and the verdicts on assemblies are kept
 * in concurrent dictionaries between calls, so a later walk need not parse the same bodies again.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Reachability over the IL of the engine and of the assemblies built on it, as a trimmer does it: a method leads to what it
/// calls, a static field to its type's initialiser, and a type that is constructed or named to its virtual methods. Tokens are
/// hashed by name, so a change elsewhere in the assembly leaves a method's hash alone.
/// </summary>
internal static class CodeGraph
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private const byte TwoByteCode = 0xFE;

    private static readonly Dictionary<short, OperandType> operands = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value, code => code.OperandType);

    private static readonly ConcurrentDictionary<Assembly, bool> ownAssemblies = new();
    private static readonly ConcurrentDictionary<(Module, int), Node> nodes = new();
    private static readonly ConcurrentDictionary<MemberInfo, string> names = new();

    public static bool IsOwn(MemberInfo member) => ownAssemblies.GetOrAdd(member.Module.Assembly, IsBuiltOnEngine);

    /// <summary>
    /// GetMethods leaves constructors out, so they are added; with Static among the flags, that
    /// includes the type initialiser.
    /// </summary>
    public static IEnumerable<MethodBase> MethodsOf(Type type) =>
        [.. type.GetMethods(Declared), .. type.GetConstructors(Declared)];

    /// <summary>The sum of the hashes of everything that these methods and types lead to.</summary>
    public static ulong HashFrom(IEnumerable<MemberInfo> roots)
    {
        // Distinct matters: a root that was pushed twice would be popped and summed twice, since
        // the set below only guards what is found later.
        var waiting = new Stack<(Module, int)>(roots.Where(IsOwn).Select(IdOf).Distinct());
        var reached = new HashSet<(Module, int)>(waiting);
        ulong sum = 0;
        while (waiting.TryPop(out (Module, int) id))
        {
            Node node = nodes.GetOrAdd(id, Read);
            sum += node.Hash;
            foreach ((Module, int) next in node.Uses)
            {
                // Marked when pushed, not when popped, so a node counts once however many lead to
                // it, and recursion ends.
                if (reached.Add(next))
                {
                    waiting.Push(next);
                }
            }
        }

        return sum;
    }

    /// <summary>All instances of a generic type or method share the token of its definition.</summary>
    private static (Module, int) IdOf(MemberInfo member) => (member.Module, member.MetadataToken);

    /// <summary>
    /// Only direct references count, compared by simple name.
    /// </summary>
    private static bool IsBuiltOnEngine(Assembly assembly)
    {
        Assembly engine = typeof(CodeGraph).Assembly;
        return assembly == engine || Array.Exists(assembly.GetReferencedAssemblies(), name => name.Name == engine.GetName().Name);
    }

    private static string NameOf(MemberInfo member) => names.GetOrAdd(member, static named => $"{named.DeclaringType} {named};");

    private static Node Read((Module Module, int Token) id)
    {
        MemberInfo member = id.Module.ResolveMember(id.Token)!;
        var text = new StringBuilder(NameOf(member));
        var uses = new HashSet<MemberInfo>();
        if (member is MethodBase method)
        {
            ReadBody(method, text, uses);
        }
        else if (member is Type type)
        {
            // An enum has no bodies that could tell it apart, so its names go into the text.
            text.AppendJoin(',', type.IsEnum ? type.GetEnumNames() : []);
            uses.UnionWith(type.GetMethods(Declared).Where(own => own.IsVirtual));
            foreach (Type parent in type.GetInterfaces().Append(type.BaseType ?? typeof(object)))
            {
                AddType(parent, uses);
            }
        }

        // The first eight bytes of the digest. A string's own hash code would differ from one
        // process to the next.
        ulong hash = BitConverter.ToUInt64(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
        // Foreign members are dropped only here, after AddType has looked inside them: a foreign
        // list of an own type still leads to that type.
        return new Node(hash, [.. uses.Where(IsOwn).Select(IdOf)]);
    }

    private static void ReadBody(MethodBase method, StringBuilder text, HashSet<MemberInfo> uses)
    {
        // Abstract and extern methods have no body, and are hashed by name alone.
        byte[] il = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        Type[]? typeArguments = method.DeclaringType?.GetGenericArguments();
        // Asking a constructor for generic arguments throws, hence the test.
        Type[]? methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (int at = 0; at < il.Length; )
        {
            int start = at;
            // Two-byte codes are stored as negative shorts: FE 01 becomes 0xFE01, which is -511.
            // The operands of the expression run from left to right, so the prefix is the high
            // byte.
            OperandType operand = operands[(short)(il[at] == TwoByteCode ? (il[at++] << 8) | il[at++] : il[at++])];
            int size = SizeOf(operand, il.AsSpan(at));
            string? name = null;
            if (operand == OperandType.InlineString)
            {
                name = method.Module.ResolveString(BitConverter.ToInt32(il, at));
            }
            else if (
                operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok
            )
            {
                MemberInfo used = method.Module.ResolveMember(BitConverter.ToInt32(il, at), typeArguments, methodArguments)!;
                name = NameOf(used); // The data of a literal array lies in a field that is named after its hash.
                AddMember(used, uses);
            }

            // A token is left out in favour of its name, because its number shifts when other
            // members are added: 28 12 00 00 0A is written as 28 and the name of the called
            // method. Other operands stay as raw bytes.
            text.Append(Convert.ToHexString(il, start, at - start + (name == null ? size : 0))).Append(name);
            at += size;
        }
    }

    /// <summary>
    /// A switch holds a count and then that many four-byte targets: three targets take 4 + 4 * 3 =
    /// 16 bytes.
    /// </summary>
    private static int SizeOf(OperandType operand, ReadOnlySpan<byte> rest) =>
        operand switch
        {
            OperandType.InlineNone => 0,
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
            OperandType.InlineVar => 2,
            OperandType.InlineI8 or OperandType.InlineR => 8,
            OperandType.InlineSwitch => 4 + 4 * BinaryPrimitives.ReadInt32LittleEndian(rest),
            _ => 4,
        };

    private static void AddMember(MemberInfo member, HashSet<MemberInfo> uses)
    {
        switch (member)
        {
            case Type type:
                AddType(type, uses);
                break;
            case FieldInfo { IsStatic: true, DeclaringType.TypeInitializer: { } initialiser }:
                uses.Add(initialiser);
                break;
            case ConstructorInfo constructor:
                uses.Add(constructor);
                // A virtual call names only the method it was compiled against; the overrides are
                // reached through the types that are constructed.
                AddType(constructor.DeclaringType!, uses);
                break;
            case MethodInfo method:
                uses.Add(method);
                foreach (Type argument in method.GetGenericArguments())
                {
                    AddType(argument, uses);
                }

                break;
        }
    }

    private static void AddType(Type type, HashSet<MemberInfo> uses)
    {
        // Arrays, references and pointers are peeled down to their element. A type that is already
        // in the set ends the recursion.
        if (type.HasElementType)
        {
            AddType(type.GetElementType()!, uses);
        }
        else if (!type.IsGenericParameter && !type.IsFunctionPointer && uses.Add(type))
        {
            foreach (Type argument in type.GenericTypeArguments)
            {
                AddType(argument, uses);
            }
        }
    }

    /// <summary>
    /// The hash covers the node alone, not its uses, so it can be kept whatever root led here, even
    /// in a cycle.
    /// </summary>
    private sealed record Node(ulong Hash, (Module, int)[] Uses);
}
