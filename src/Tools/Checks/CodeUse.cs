/*
 * Walks through the compiled instructions of the given assemblies and notes which methods they
 * mention, which classes they make and which texts they name. All reading happens in the
 * constructor: Read steps through one method, Note sorts what an instruction points to, and Keep
 * stores the texts. Afterwards the public members only look into the three collections. In a
 * constructor, texts belong to the automatic property that is stored next after them; other texts
 * are kept under the name of their method.
 */
using System.Reflection;
using System.Reflection.Emit;
using Murvel.Platform.Assets;

namespace Murvel.Tools.Checks;

/// <summary>What the compiled code calls, and which texts each constructor reads into which property.</summary>
public sealed class CodeUse
{
    private static readonly Dictionary<short, OpCode> Operations = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>
    /// Holds methods only in the form that Root gives them, so a lookup must go through Root or use
    /// a method that is already in that form.
    /// </summary>
    private readonly HashSet<MethodBase> _called = [];
    private readonly HashSet<Type> _made = [];
    private readonly Dictionary<string, HashSet<string>> _texts = [];

    public CodeUse(IEnumerable<Assembly> assemblies)
    {
        // The index of the content makes one of everything.
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes())
                     .Where(type => !(type.DeclaringType ?? type).IsAssignableTo(typeof(IContentIndex))))
            foreach (var method in MethodsOf(type))
                Read(method);
    }

    /// <summary>All texts that the code names.</summary>
    public IEnumerable<string> Texts => _texts.Values.SelectMany(texts => texts);

    /// <summary>Whether the code makes objects of the class, or adds it to others as a component.</summary>
    public bool IsMade(Type type) => _made.Contains(type);

    /// <summary>Whether anything asks for the property, also by way of a base class or an interface.</summary>
    public bool IsRead(PropertyInfo property)
    {
        // A property without a getter counts as read. A call by way of a base class names the
        // method that first declared it, hence the base definition.
        if (property.GetMethod is not { } getter || _called.Contains(Root(getter)) || _called.Contains(getter.GetBaseDefinition()))
            return true;
        var owner = property.DeclaringType!;
        // A call through an interface names the interface's method, so the map is searched for the
        // one that this getter implements. Only classes are asked for such maps.
        return owner.GetInterfaces().Where(each => !owner.IsInterface).Select(each => owner.GetInterfaceMap(each))
            .Any(map => map.TargetMethods.Zip(map.InterfaceMethods).Any(pair => pair.First == getter && _called.Contains(Root(pair.Second))));
    }

    /// <summary>The texts that stand between the last property and this one where the class is made: the keys that it is read from.</summary>
    public IEnumerable<string> KeysOf(PropertyInfo property) => _texts.GetValueOrDefault(NameOf(property.DeclaringType!, property.Name)) ?? [];

    private static IEnumerable<MethodBase> MethodsOf(Type type)
    {
        // Inherited methods are left out, as they are read with the class that declares them.
        const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;
        return type.GetMethods(Own).Cast<MethodBase>().Concat(type.GetConstructors(Own));
    }

    private static string NameOf(Type type, string property) => $"{type.FullName}.{property}";

    /// <summary>The same method for all type arguments.</summary>
    private static MethodBase Root(MethodBase method)
    {
        // Calls of List<int>.Add and List<string>.Add must count as one method. The type arguments
        // of the method go first, then those of its class: the handle is looked up again in
        // List<>, which gives List<T>.Add for both.
        if (method is MethodInfo { IsGenericMethod: true } generic)
            method = generic.GetGenericMethodDefinition();
        return method.DeclaringType is { IsGenericType: true, IsGenericTypeDefinition: false } owner
            ? MethodBase.GetMethodFromHandle(method.MethodHandle, owner.GetGenericTypeDefinition().TypeHandle)!
            : method;
    }

    private void Read(MethodBase method)
    {
        // Abstract methods, for example, have no body.
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code)
            return;

        var texts = new List<string>();
        for (int at = 0; at < code.Length;)
        {
            short value = code[at++];
            // The byte 0xFE begins an operation of two bytes. For ceq, which is FE 01, the value
            // becomes (short)0xFE01, that is -511, the key under which Operations has it.
            if (value == 0xFE)
                value = (short)(0xFE00 | code[at++]);
            var operation = Operations[value];
            if (operation.OperandType == OperandType.InlineString)
                texts.Add(method.Module.ResolveString(BitConverter.ToInt32(code, at)));
            else if (operation.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineTok)
                Note(method, Resolve(method, BitConverter.ToInt32(code, at)), operation, texts);
            // The step must match the operand exactly, or the next byte would be taken for an
            // operation though it is part of a number.
            at += SizeOf(operation, code, at);
        }

        Keep(NameOf(method.DeclaringType!, method.Name), texts);
    }

    private void Note(MethodBase by, MemberInfo? member, OpCode operation, List<string> texts)
    {
        // Any mention counts, not only a call: a method that is turned into a delegate is used as
        // well.
        if (member is MethodBase called)
            _called.Add(Root(called));
        if (member is ConstructorInfo { DeclaringType: { } made } && operation == OpCodes.Newobj)
            _made.Add(made);
        // This is how components are added: Add<Camera>() marks Camera as made, though no
        // constructor is named there.
        if (member is MethodInfo { IsGenericMethod: true, Name: "Add" } adding)
            _made.UnionWith(adding.GetGenericArguments());
        if (by.IsConstructor && operation == OpCodes.Stfld && member is FieldInfo { Name: ['<', ..] name })
        {
            // An automatic property keeps its value in a field such as <Width>k__BackingField, and
            // the slice gives Width. The texts since the last such field are its keys; they are
            // cleared so that the next property doesn't get them too.
            Keep(NameOf(by.DeclaringType!, name[1..name.IndexOf('>')]), texts);
            texts.Clear();
        }
    }

    private void Keep(string name, List<string> texts)
    {
        // Overloads and several constructors share a name, so their texts are joined.
        if (texts.Count > 0 && !_texts.TryAdd(name, [.. texts]))
            _texts[name].UnionWith(texts);
    }

    private static MemberInfo? Resolve(MethodBase method, int token)
    {
        var ofType = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        // Constructors don't support GetGenericArguments, so it is only asked of generic methods.
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        return method.Module.ResolveMember(token, ofType, ofMethod);
    }

    private static int SizeOf(OpCode operation, byte[] code, int at) => operation.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
        _ => 4,
    };
}
