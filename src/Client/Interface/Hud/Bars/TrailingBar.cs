using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// The movement of a bar with two layers. On a loss the front drops at once and the back one follows it; on a gain the back one
/// jumps ahead and the front catches up. Meanwhile the back one flashes.
/// </summary>
public sealed class TrailingBar(Image front, Image back, Color fallColor, Color riseColor)
{
    private Color _tint = Color.White;

    /// <summary>Seconds of the flash that are left.</summary>
    private float _blink;

    public float Target { get; private set; }

    public bool IsAnimating { get; private set; }

    /// <summary>Part of the remaining way that is covered a second.</summary>
    public float Speed { get; set; } = 3;

    /// <summary>Full bars a second.</summary>
    public (float Min, float Max) SpeedLimits { get; set; } = (0.1f, 2);

    public void Set(float value)
    {
        (Target, IsAnimating) = (value, false);
        Snap();
    }

    /// <summary>A change during the movement only moves its end, unless it is to flash again.</summary>
    public void Animate(float value, bool flashAgain = false)
    {
        if (!IsAnimating || flashAgain)
            _blink = 1;
        (Target, IsAnimating) = (value, true);
    }

    public void Snap()
    {
        front.FillAmount = back.FillAmount = Target;
        back.Color = front.Color;
    }

    /// <summary>One frame of a health bar, whose movement ends with the flash.</summary>
    public void Step(float seconds)
    {
        if (!IsAnimating)
            return;
        if (_blink > 0)
            Move(seconds);
        else
            Set(Target);
    }

    /// <summary>One frame of a bar that moves until it has arrived.</summary>
    public void StepToEnd(float seconds)
    {
        if (IsAnimating)
            Move(seconds);
        IsAnimating &= front.FillAmount != back.FillAmount;
    }

    private void Move(float seconds)
    {
        var rises = front.FillAmount < Target;
        if (rises || back.FillAmount > Target)
        {
            var (ahead, behind) = rises ? (back, front) : (front, back);
            var gap = Target - behind.FillAmount;
            var step = seconds * Math.Clamp(Speed * Math.Abs(gap), SpeedLimits.Min, SpeedLimits.Max);
            ahead.FillAmount = Target;
            behind.FillAmount = Math.Abs(gap) <= step ? Target : behind.FillAmount + MathF.CopySign(step, gap);
            _tint = rises ? riseColor : fallColor;
        }
        _blink = Math.Max(0, _blink - seconds);
        back.Color = Color.Lerp(_tint, Color.White, _blink);
    }
}
