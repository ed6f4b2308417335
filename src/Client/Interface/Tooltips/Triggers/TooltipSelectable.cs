using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets keys and gamepads reach a thing that is no button. Its tooltip is open while their ring rests on it.</summary>
public sealed class TooltipSelectable : Selectable
{
    [Authored] private TooltipTarget _target;

    private bool _isOpen;

    public TooltipSelectable() => ShowsTouch = false;

    protected override void OnLateUpdate()
    {
        // A row of icons may be empty.
        Navigation = ((Rect)Transform).Size.X > 0 ? NavigationMode.Automatic : NavigationMode.None;

        // A click selects it too, but leaves the keys with the scene.
        var isReached = Stage.Ui.Selected == Owner && Stage.Ui.NavigationRoot is not null;
        if (isReached == _isOpen)
            return;

        _isOpen = isReached;
        if (isReached)
            _target.HandleGamepadDown();
        else
            _target.HandleGamepadUp();
    }
}
