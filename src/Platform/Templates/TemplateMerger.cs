using Murvel.Platform.Assets;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>
/// Lays one tree over another. Roots always merge, and so do patterns; further objects when they have the same name, components
/// by their class and order. What finds no partner is added, into the base's <c>Slot</c> if it has one.
/// </summary>
internal sealed class TemplateMerger(TypeCatalog types, ProblemList problems)
{
    public TemplateNode Merge(TemplateNode under, TemplateNode over)
    {
        var merged = new TemplateNode(over.Name is "Object" or "Use" ? under.Name : over.Name, over.Place)
        {
            Attributes = [.. under.Attributes.Where(a => over.Find(a.Name) is null), .. over.Attributes],
            Children = [.. under.Children],
        };
        var partners = new HashSet<TemplateNode>();
        foreach (var child in over.Children)
        {
            var index = merged.Children.FindIndex(candidate =>
                !partners.Contains(candidate) && (under.Name == "Template" || ArePartners(candidate, child)));
            if (index < 0 && child.Label is { } label && FindParentInFile(under, label) is { } parent)
                problems.Add(child.Place, $"this adds a second '{label}': the first is in '{parent.Label ?? parent.Name}', so put this there too");
            var result = index < 0 ? child : Merge(merged.Children[index], child);
            if (index >= 0)
                merged.Children[index] = result;
            else if (!types.IsObject(child.Name) || !InsertInSlot(merged, child))
                merged.Children.Add(child);
            partners.Add(result);
        }
        return merged;
    }

    /// <summary>What holds an object of that name further down, as far as the same file tells.</summary>
    private static TemplateNode? FindParentInFile(TemplateNode under, string label)
    {
        foreach (var child in under.Children.Where(child => child.Place.File == under.Place.File))
        {
            if (child.Children.Exists(inner => inner.Label == label && inner.Place.File == under.Place.File))
                return child;
            if (FindParentInFile(child, label) is { } found)
                return found;
        }
        return null;
    }

    private bool ArePartners(TemplateNode under, TemplateNode over)
    {
        var isObject = types.IsObject(over.Name);
        if (isObject != types.IsObject(under.Name))
            return false;
        return isObject ? over.Label is { } label && label == under.Label : over.Name == under.Name;
    }

    private static bool InsertInSlot(TemplateNode at, TemplateNode child)
    {
        var slot = at.Children.FindIndex(static candidate => candidate.Name == "Slot");
        if (slot >= 0)
        {
            at.Children.Insert(slot, child);
            return true;
        }
        for (var i = 0; i < at.Children.Count; i++)
        {
            if (InsertInSlot(at.Children[i], child))
                return true;
        }
        return false;
    }
}
