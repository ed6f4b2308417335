using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The hints of an inventory: below it, or on wide screens beside it.</summary>
public sealed class GamepadInventoryHintsCollection : ControllerBase
{
    [Authored] private GamepadInventoryHints _leftHints;
    [Authored] private GamepadInventoryHints _bottomHints;

    /// <summary>The screen's width by its height from which it counts as wide.</summary>
    [Authored] private float _aspect = 2;

    public void Setup(GamepadInventoryHints.Mode mode)
    {
        _leftHints.Setup(mode);
        _bottomHints.Setup(mode);
    }

    protected override void OnUpdate()
    {
        var isBeside = Stage.Screen.Size.X / Stage.Screen.Size.Y >= _aspect;
        _leftHints.Owner.SetActive(isBeside);
        _bottomHints.Owner.SetActive(!isBeside);
    }
}
