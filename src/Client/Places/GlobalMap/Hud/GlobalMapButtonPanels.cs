/*
 * Keeps the decoration of button rows in step with the buttons that show. The base class listens
 * to each button that the derived panel supplies and calls its UpdateVisual on every change of
 * visibility. Init must run before the decoration can be relied on, and Dispose ends the
 * listening.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A line of buttons whose decoration depends on which of them show.</summary>
public abstract class GlobalMapButtonPanel : ControllerBase
{
    public void Init()
    {
        foreach (var button in Buttons)
            Listen(button, nameof(HudButtonController.OnVisibilityChanged), UpdateVisual);
        // The events tell only of later changes, so the state at the start has to be drawn here.
        UpdateVisual();
    }

    public void Dispose() => EndListening();

    protected abstract HudButtonController[] Buttons { get; }

    protected abstract void UpdateVisual();
}

/// <summary>The buttons at the lower edge.</summary>
public sealed class GlobalMapBottomPanelController : GlobalMapButtonPanel
{
    [Authored] private SceneObject _leftSeparator;
    [Authored] private HudButtonController[] _leftButtons;

    protected override HudButtonController[] Buttons => _leftButtons;

    protected override void UpdateVisual() => _leftSeparator.SetActive(Array.Exists(_leftButtons, static button => button.IsVisible));
}

/// <summary>The buttons of mount and wagon.</summary>
public sealed class GlobalMapTransportPanelController : GlobalMapButtonPanel
{
    [Authored] private SceneObject _background;
    [Authored] private SceneObject _separator;
    [Authored] private HudButtonController[] _buttons;

    protected override HudButtonController[] Buttons => _buttons;

    protected override void UpdateVisual()
    {
        _background.SetActive(Array.Exists(_buttons, static button => button.IsVisible));
        // The separator needs every button: with one of two visible, the background shows but the
        // separator doesn't.
        _separator.SetActive(Array.TrueForAll(_buttons, static button => button.IsVisible));
    }
}
