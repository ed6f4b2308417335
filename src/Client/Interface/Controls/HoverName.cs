using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells the name of a control that shows only an icon, or what one with a name is for, while the mouse lies on it.</summary>
public sealed class HoverName : ControllerBase, IPointerHoverHandler
{
    [Authored] private string _term = "";

    /// <summary>The address of the plate that tells it.</summary>
    [Authored] private string _look = "hud/parts/HoverName";

    private SceneObject? _plate;

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (_plate is null && (_plate = Stage.Assets.Load<SceneObject>(_look)?.Copy(Owner)) is not null)
            _plate.Down<Text>(inactive: true)[0].Term = _term;
        _plate?.SetActive(true);
    }

    public void OnPointerExit(PointerEvent pointer) => _plate?.SetActive(false);

    protected override void OnDisable() => _plate?.SetActive(false);
}
