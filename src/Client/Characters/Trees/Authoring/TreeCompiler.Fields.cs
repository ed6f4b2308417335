/*
 * Turns the attributes and lower-case child elements of a task into the field values of its node.
 * CompileFields matches names to public fields and sends attributes to CompileValue and elements
 * to CompileItem, which may call CompileFields again for nested items. A text that starts with a
 * dollar sign binds to a variable, which must have been declared before; other text is a constant.
 * Mistakes are reported and leave null in place of the value, so that one run can find more of
 * them.
 */
using System.Globalization;
using System.Reflection;
using System.Xml.Linq;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Characters;

/// <content>The values of fields.</content>
public sealed partial class TreeCompiler
{
    /// <summary>Tasks begin with a capital; an element in lower case is one item of the list field of its name.</summary>
    private static bool IsField(XElement element) => char.IsLower(element.Name.LocalName[0]);

    /// <summary>
    /// Fields are written with a small first letter: MaxSpeed becomes maxSpeed.
    /// </summary>
    private static string WrittenName(FieldInfo field) => char.ToLowerInvariant(field.Name[0]) + field.Name[1..];

    private static string KindOf(Type variable) => VariableAffixes().Replace(variable.Name, "");

    /// <summary>
    /// The value type is known only to an instance, so the type must be one that can be created;
    /// CompileConstant swaps abstract types for concrete ones before it asks.
    /// </summary>
    private static Type ValueTypeOf(Type variable) => ((SharedVariable)Activator.CreateInstance(variable)!).ValueType;

    private static RawNode Bound(string name, Type type) =>
        new() { ["Type"] = TreeTypes.NameOf(type), ["Name"] = name, ["IsShared"] = true };

    private RawNode CompileFields(Type type, XElement element, RawNode node)
    {
        var fields = TaskFields.Of(type).Where(static field => field.IsPublic).ToDictionary(WrittenName);
        foreach (var attribute in element.Attributes())
        {
            if (FindField(attribute.Name.LocalName, attribute) is { } field)
                node[field.Name] = CompileValue(field.FieldType, attribute.Value, attribute);
        }

        foreach (var item in element.Elements().Where(IsField))
        {
            if (FindField(item.Name.LocalName, item) is not { } field)
                continue;
            // The list is made at the first item, and later elements of the same name add to it in
            // their written order.
            node.TryAdd(field.Name, new RawList());
            node.GetObjectList(field.Name).Add(CompileItem(field.FieldType, item));
        }

        return node;

        FieldInfo? FindField(string name, XObject written)
        {
            if (!fields.ContainsKey(name))
                Report(written, $"'{element.Name}' has no field '{name}'{Spelling.Suggest(name, fields.Keys)}");
            return fields.GetValueOrDefault(name);
        }
    }

    private RawNode? CompileItem(Type listType, XElement item)
    {
        // Refuses a field that is no list, and a list of plain values, which is written with
        // commas in one attribute.
        if (TreeTypes.ItemTypeOf(listType) is not { } type || TreeValues.IsPlain(type))
            return Report(item, $"'{item.Name}' is written as an attribute");
        // A wrong name is reported, but the item is still compiled.
        if (type == typeof(SharedNamedVariable) && item.Name.LocalName.StartsWith("variables") && item.Attribute("name") is { } name && !name.Value.StartsWith("in_"))
            Report(name, $"Error naming convention for variable \"{name.Value}\". // all input variables need to be starts with \"in_\"+<name>");
        return type == typeof(SharedNamedVariable)
            ? new RawNode { ["Type"] = TreeTypes.NameOf(type), ["mValue"] = CompileFields(typeof(NamedVariable), item, []) }
            : CompileFields(type, item, []);
    }

    private object? CompileValue(Type type, string text, XObject written)
    {
        // Variable fields come first, because only they may take a dollar sign; for the other
        // types it is an error.
        if (TreeTypes.IsVariable(type))
            return text.StartsWith('$') ? CompileBinding(type, text[1..], written) : CompileConstant(type, text, written);
        if (text.StartsWith('$'))
            return Report(written, $"a constant is needed here, not the variable '{text[1..]}'");
        if (TreeTypes.ItemTypeOf(type) is { } itemType)
        {
            // Empty items are dropped, so "a, ,b" gives two. Each item goes through the same
            // checks as a single value.
            var items = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            return new RawList(items.Select(item => CompileValue(itemType, item, written)));
        }

        // The name must match exactly, capitals included, and a number such as "1" is refused.
        if (type.IsEnum)
            return Enum.IsDefined(type, text) ? text : Report(written, $"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}");
        if (!TreeValues.IsPlain(type))
            return Report(written, $"a variable is needed here, like '${text}'");

        // Values of several components are written with spaces and stored in brackets: "1 2 3"
        // becomes "(1, 2, 3)".
        var components = $"({string.Join(", ", text.Split(' ', StringSplitOptions.RemoveEmptyEntries))})";
        // The conversion mainly tests the text. A float is parsed again as a double, so 0.1 is
        // stored as 0.1 and not as the widened 0.10000000149011612.
        return TreeValues.Convert(type.IsPrimitive || type == typeof(string) ? text : components, type) switch
        {
            null => Report(written, $"'{text}' is no {type.Name}"),
            float => double.Parse(text, CultureInfo.InvariantCulture),
            var plain and (bool or int or double or string) => plain,
            _ => components,
        };
    }

    private RawNode? CompileBinding(Type type, string name, XObject written)
    {
        if (!_declared.TryGetValue(name, out var declared))
            return Report(written, $"no variable '{name}'{Spelling.Suggest(name, _declared.Keys)}");
        // The node carries the declared type, not the field's, which may be a more general one.
        return declared.IsAssignableTo(type)
            ? Bound(name, declared)
            : Report(written, $"the variable '{name}' is a {KindOf(declared)}, but a {KindOf(type)} is needed");
    }

    private RawNode CompileConstant(Type type, string text, XObject written)
    {
        // A field that takes any kind gets the one that the text looks like.
        if (type.IsAbstract)
        {
            // The order matters: "true" gives a bool, "3" a double and never an int, and whatever
            // is left a string.
            type = bool.TryParse(text, out _) ? typeof(SharedBool)
                : double.TryParse(text, CultureInfo.InvariantCulture, out _) ? typeof(SharedDouble)
                : typeof(SharedString);
        }

        return new RawNode { ["Type"] = TreeTypes.NameOf(type), ["mValue"] = CompileValue(ValueTypeOf(type), text, written) };
    }
}
