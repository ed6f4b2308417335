using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows which kind of item a cell takes: of its icons, those that are named after the tag.</summary>
public sealed class TagCellItemView : ControllerBase
{
    [Authored] private List<SceneObject> _icons = [];

    public void Init() => ShowTag("");

    public void ShowTag(string tag)
    {
        foreach (var icon in _icons)
            icon.SetActive(icon.Name == tag);
    }
}
