using Murvel.Platform.Assets;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>The windows of the content: interface templates that fill a screen, or whose child "root" is switched to show and hide them.</summary>
public static class WindowList
{
    /// <summary>The addresses of those that have a template.</summary>
    public static IEnumerable<string> Find(AssetStore assets) =>
        assets.TemplateAddresses.Where(address => assets.Load<SceneObject>(address) is { } template && IsWindow(template));

    /// <summary>The component classes that are windows by their name and have no template yet: they open as drafts.</summary>
    public static IEnumerable<string> FindDrafts(AssetStore assets)
    {
        var written = assets.TemplateAddresses.Select(static address => address[(address.LastIndexOf('/') + 1)..]).ToHashSet();
        return assets.Content.ComponentNames.Where(name => name.EndsWith("Dialog", StringComparison.Ordinal) && !written.Contains(name)).Order();
    }

    internal static bool IsWindow(SceneObject template) =>
        template.Transform is Rect && (template.Get<Canvas>() is not null || HiddenPart(template) is not null);

    internal static SceneObject? HiddenPart(SceneObject window) =>
        window.Children.FirstOrDefault(static child => child.Name == "root");
}
