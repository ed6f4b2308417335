/*
 * Turns the attributes and child elements of a template node into values of an object's members.
 * WriteAll looks up each name in the target's AuthoredType and passes the match to one of the two
 * Write overloads. A value written as an element is made by Create and filled by WriteAll in turn,
 * so nested data recurses. Mistakes in the template go to the problem list with their place, and
 * writing continues with the next attribute or element.
 */
using System.Collections;
using System.Reflection;
using Murvel.Platform.Assets;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>Sets members from attributes and from the elements that stand for members.</summary>
internal sealed class MemberWriter(AssetStore assets, TemplateBinder binder, ProblemList problems)
{
    public void Write(object target, AuthoredMember member, TemplateAttribute attribute)
    {
        // The object that a # name points at may not be built yet, so the text is left to the
        // binder. Text without # is read as a value, even for a reference.
        if (member.IsReference && attribute.Value.StartsWith('#'))
        {
            binder.Refer(target, member, attribute);
            return;
        }
        try
        {
            member.Set(target, assets.Content.Values.Read(member.Type, attribute.Value, assets));
        }
        catch (FormatException error)
        {
            problems.Add(attribute.Place, $"{attribute.Name}: {error.Message}");
        }
        catch (TargetInvocationException error)
        {
            problems.Add(attribute.Place, $"{attribute.Name}: {error.InnerException?.Message}");
        }
    }

    /// <summary>Sets all attributes of an element on one thing, the elements inside it too.</summary>
    public void WriteAll(object target, TemplateNode node)
    {
        var type = AuthoredType.Of(target.GetType());
        foreach (var attribute in node.Attributes)
        {
            if (type.Find(attribute.Name) is { } member)
                Write(target, member, attribute);
            else
                ReportUnknown(attribute.Place, attribute.Name, node.Name, type.Spellings());
        }
        foreach (var child in node.Children)
        {
            if (type.Find(child.Name) is { } member)
                Write(target, member, child);
            else
                ReportUnknown(child.Place, child.Name, node.Name, type.Spellings());
        }
    }

    /// <summary>
    /// Sets a member from an element of its name. That of a list holds one element for each item, named after the item's class.
    /// </summary>
    public void Write(object target, AuthoredMember member, TemplateNode node)
    {
        if (member.ItemType is not { } itemType)
        {
            if (Create(member.Type, node) is not { } value)
                return;
            // Filled before it is set, so that a property's setter gets the value complete but for
            // # references, which still wait for the binder.
            WriteAll(value, node);
            member.Set(target, value);
            if (value is ValueType structure)
                binder.SetAgain(target, member, structure);
            return;
        }
        var items = new List<object>();
        foreach (var child in node.Children)
        {
            // Create has reported the problem already; the item is left out and the others move
            // up.
            if (Create(itemType, child) is not { } item)
                continue;
            WriteAll(item, child);
            items.Add(item);
        }
        // Replaces whatever the member held, an initial list too. An element without children
        // gives an empty collection, not null.
        member.Set(target, member.Type.IsArray ? ToArray(items, itemType) : ToList(items, member.Type));
    }

    public void ReportUnknown(Place place, string name, string owner, IEnumerable<string> known) =>
        problems.Add(place, $"{owner} has no '{name}'{Spelling.Suggest(name, known)}");

    private static Array ToArray(List<object> items, Type itemType)
    {
        var array = Array.CreateInstance(itemType, items.Count);
        ((IList)items).CopyTo(array, 0);
        return array;
    }

    private static IList ToList(List<object> items, Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items)
            list.Add(item);
        return list;
    }

    public object? Create(Type wanted, TemplateNode node)
    {
        // An element may name a class other than the wanted one. A name that FindData doesn't know
        // falls back to the wanted type, which is how an element named after its member gets that
        // member's type.
        var type = wanted.Name == node.Name
            ? wanted
            : assets.Content.Types.FindData(node.Name, wanted) ?? wanted;
        if (!type.IsAbstract && type.IsDefined(typeof(AuthoredAttribute)))
            return Activator.CreateInstance(type, nonPublic: true);
        problems.Add(node.Place, type == typeof(object)
            ? $"nothing is called '{node.Name}'{Spelling.Suggest(node.Name, assets.Content.Types.DataNames)}"
            : $"a {type.Name} can't be written as an element");
        return null;
    }
}
