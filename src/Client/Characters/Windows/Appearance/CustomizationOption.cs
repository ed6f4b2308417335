/*
 * Shows one option of a selector, either as a patch of colour or through its public image, and
 * reports a click with the index it was given. Init ties the button to Selected, and Setup then
 * gives the index and the mark. The mark and the selection frame are separate objects, so an
 * option can carry both at once.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>One colour or body part to choose.</summary>
public sealed class CustomizationOption : ControllerBase, ISelectableUiElement<int>
{
    [Authored] private Button _button;
    [Authored] private SceneObject _checkMark;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private LinearGradient _gradient;

    private const float GradientShade = 0.7f;

    private int _index;

    public event Action<int>? Selected;

    [Authored] public Image Image { get; private set; }

    /// <summary>
    /// The index is read when the click comes, so a later Setup changes what the same button
    /// reports.
    /// </summary>
    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(_index));

    public void Setup(int index, bool isMarked)
    {
        _index = index;
        _checkMark.SetActive(isMarked);
    }

    public void ShowColor(Color color)
    {
        var shade = Scale(color, GradientShade);
        // The ends are darker than the middle: a channel of 0.5 becomes 0.35 at both ends and
        // stays 0.5 between them.
        _gradient.SetColors(shade, color, color, shade);
        _gradient.Owner.SetActive(true);
    }

    /// <summary>Brighter or darker; the alpha stays.</summary>
    internal static Color Scale(Color color, float factor) =>
        new(Math.Min(color.R * factor, 1), Math.Min(color.G * factor, 1), Math.Min(color.B * factor, 1), color.A);

    public void SetInteractable(bool value) => _button.Interactable = value;

    public void SetSelected(bool isSelected) => _selectionFrame.SetActive(isSelected);
}
