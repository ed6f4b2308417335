/*
 * Fades between two alpha values, on a canvas group or on a list of graphics. Play and PlayInvert
 * load the working ends and start the base class's clock, which calls OnProcessUpdate while it
 * runs.
 */
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Fades a canvas group, or single graphics.</summary>
public sealed class AlphaAnimation : TweenAnimation
{
    /// <summary>
    /// Working ends, which a way back swaps, so that From and To keep their values.
    /// </summary>
    private float _from;
    private float _to;

    public float From { get; set; }

    public float To { get; set; }

    /// <summary>Off fades the graphics of the list.</summary>
    public bool TweenGroup { get; set; } = true;

    public CanvasGroup? CanvasGroup { get; set; }

    public List<Graphic> ImageList { get; set; } = [];

    public override void Play() => Play(From, To);

    public void PlayInvert() => Play(To, From);

    public void SetAlpha(float currentAlpha)
    {
        // Without an assigned CanvasGroup, the object's own is looked up; if there is none either,
        // nothing happens.
        if (!TweenGroup)
        {
            foreach (var image in ImageList)
                image.SetAlpha(currentAlpha);
        }
        else if ((CanvasGroup ?? Get<CanvasGroup>()) is { } group)
            group.Alpha = currentAlpha;
    }

    /// <summary>
    /// From 0.2 to 1 with Eased at 0.5 gives 0.6.
    /// </summary>
    protected override void OnProcessUpdate() => SetAlpha(_from + (_to - _from) * Eased);

    protected override void PinPongReset() => (_from, _to) = (_to, _from);

    protected override void Reset()
    {
        (_from, _to) = (From, To);
        SetAlpha(From);
    }

    private void Play(float from, float to)
    {
        (_from, _to) = (from, to);
        base.Play();
    }
}
