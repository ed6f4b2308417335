using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>Gives the view on an element's object those parts that the element made itself, if it has fields for them.</summary>
internal static class ViewParts
{
    public static void Offer(SceneObject target, string field, Component part)
    {
        foreach (var view in target.Components)
        {
            if (AuthoredType.Of(view.GetType()).Find(field) is { } member && member.Type.IsInstanceOfType(part) && member.Get(view) is null)
                member.Set(view, part);
        }
    }
}
