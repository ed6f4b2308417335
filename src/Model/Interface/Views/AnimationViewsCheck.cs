/*
 * Reports animation views whose settings their kind of animation can't honour. Check walks the
 * views and writes an error for each mistake that FindMistakes yields, so one view can give
 * several.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Interface;

/// <summary>Views that ask for what animations don't do.</summary>
internal sealed class AnimationViewsCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var view in references.AnimationViews.Values)
        {
            foreach (var mistake in FindMistakes(view))
                report.Error(view.Id, $"Animation `{view.Id}`: {mistake}");
        }
    }

    private static IEnumerable<string> FindMistakes(AnimationView view)
    {
        // Having no override clips is what makes a view built-in; such a view must clear both tool
        // and weapon.
        var isBuiltIn = view.AnimationOverrideIds.Count == 0;
        // The default is -1, so an explicit 0 is reported too.
        if (view.ClearItemsOverrideTime >= 0)
            yield return "ClearItemsOverrideTime isn't supported anymore. Use animation events instead (ask tech artists)";
        if (isBuiltIn && !view.ClearTool)
            yield return "doesn't clear the tool. Built-in animations (json) doesn't control tool visibility";
        if (isBuiltIn && !view.ClearWeapon)
            yield return "doesn't clear the weapon. Built-in animations (json) doesn't control weapon visibility";
        if (!isBuiltIn && view.AnimationIndex != 0)
            yield return "AnimationIndex != 0. Dynamic actions (overrides) support only 0 (ask tech artists)";
    }
}
