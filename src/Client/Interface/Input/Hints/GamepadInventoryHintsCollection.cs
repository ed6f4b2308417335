using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The hints of an inventory: below it, or on wide screens beside it.</summary>
public sealed class GamepadInventoryHintsCollection : ControllerBase
{
    [Authored] private GamepadInventoryHints _leftHints;
    [Authored] private GamepadInventoryHints _bottomHints;

    /// <summary>The screen's width by its height from which it counts as wide.</summary>
    [Authored] private float _aspect = 2;

    /// <summary>Canvas units that the left ones need. A window without tabs leaves no room there.</summary>
    [Authored] private float _leftRoom = 192;

    private bool IsBeside => Stage.Screen.Size.X / Stage.Screen.Size.Y >= _aspect
        && ((Rect)Transform).ScreenArea().Min.X >= _leftRoom * Transform.Scale.X;

    public void Setup(GamepadInventoryHints.Mode mode)
    {
        _leftHints.Setup(mode);
        _bottomHints.Setup(mode);
    }

    protected override void OnUpdate()
    {
        var isBeside = IsBeside;
        _leftHints.Owner.SetActive(isBeside);
        _bottomHints.Owner.SetActive(!isBeside);
    }
}
