/*
 * Draws one sector of the wheel and keeps the chance by which the dialog judges how rare it is.
 * Setup turns the whole item to its place by index and count, then fits the wedge, the prize cell
 * and the percentage to it. The dialog turns the wheel with the same Clockwise helper, so both
 * count degrees in one direction.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One sector of a wheel, with its prize and its chance.</summary>
public sealed class FortuneWheelItem : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _wedge;
    [Authored] private TooltipItemCell _cell;
    [Authored] private Text _percentage;
    [Authored] private UiAnimator _animator;
    [Authored] private Color _evenColor;
    [Authored] private Color _oddColor;

    /// <summary>Null for a blank.</summary>
    [NotAuthored] public SingleRewardInfo? Prize { get; private set; }

    /// <summary>The chance in percent, as exact as players see it.</summary>
    [NotAuthored] public float Weight { get; private set; }

    /// <summary>
    /// A positive angle about the Z axis runs counter-clockwise, hence the minus sign.
    /// </summary>
    public static Quaternion Clockwise(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -float.DegreesToRadians(degrees));

    /// <summary>
    /// Has to run before Setup shows a prize in the cell.
    /// </summary>
    public void Init(GameManager manager) => _cell.Init(manager);

    /// <param name="chance">In percent.</param>
    public void Setup(int index, int count, SingleRewardInfo? prize, float chance)
    {
        (Prize, Weight) = (prize, chance < 1 ? chance : MathF.Floor(chance));
        Transform.LocalRotation = Clockwise(360f * index / count);
        // Moves the wedge back by half its width, so that it straddles the middle of the sector.
        // With 8 sectors it is 45 degrees wide and starts 22.5 degrees before the middle.
        _wedge.Transform.LocalRotation = Clockwise(-180f / count);
        (_wedge.FillAmount, _wedge.Color) = (1f / count, index % 2 == 0 ? _evenColor : _oddColor);
        // Set in both cases, so an item that was a blank shows its cell again when it is given a
        // prize.
        _cell.Owner.SetActive(prize is not null);
        if (prize is not null)
            _cell.Show(prize);
        _percentage.SetLocalizedText("ui_weight_percent_format".ToLocalized(chance < 1 ? $"{chance:0.00}" : $"{chance:0}"));
    }

    public void AnimateAppear() => _animator.Play("pop");
}
