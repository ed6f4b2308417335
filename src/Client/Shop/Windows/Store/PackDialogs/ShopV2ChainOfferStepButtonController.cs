/*
 * Draws a step by comparing its number with the offer's current step, and reports clicks to
 * whoever filled it in. Init listens to the button and Set swaps the action, so that a button can
 * be set again without adding a listener.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One step of a chain offer: bought, next, or still to come.</summary>
public sealed class ShopV2ChainOfferStepButtonController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private Text _label;
    [Authored] private SceneObject _prev;
    [Authored] private SceneObject _next;
    [Authored] private SceneObject _selected;

    /// <summary>Of the numbers of the steps that aren't next.</summary>
    [Authored] private Color _yellowColor;

    /// <summary>
    /// Null until the first Set; a click before that does nothing.
    /// </summary>
    private Action? _onClick;

    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), () => _onClick?.Invoke());

    public void Set(int step, int currentStep, bool isSelected, Action onClick)
    {
        _onClick = onClick;
        _label.SetNumber(step);
        _prev.SetActive(step < currentStep);
        _next.SetActive(step > currentStep);
        _selected.SetActive(isSelected);
        // With current step 3, step 2 is marked as past and step 4 as to come, both in yellow,
        // while step 3 has neither mark and is white.
        _label.Color = step == currentStep ? Color.White : _yellowColor;
        (_button.SelectableWhileOff, _button.Interactable) = (true, !isSelected);
    }
}
