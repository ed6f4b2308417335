using System.Numerics;

namespace Murvel.Client.Interface;

/// <summary>Base of animations that move their object's transform between two vectors.</summary>
public abstract class TweenVector3Animation : TweenAnimation
{
    private Vector3 _from;
    private Vector3 _to;
    private bool _hasPlayed;

    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    public override void Play() => Play(From, To);

    public void PlayInvert() => Play(To, From);

    protected abstract void Apply(Vector3 value);

    protected sealed override void OnProcessUpdate() => Apply(_from + (_to - _from) * Eased);

    protected sealed override void PinPongReset() => (_from, _to) = (_to, _from);

    /// <summary>An object that was never moved stays where it is.</summary>
    protected sealed override void Reset()
    {
        (_from, _to) = (From, To);
        if (_hasPlayed)
            Apply(From);
    }

    private void Play(Vector3 from, Vector3 to)
    {
        (_from, _to, _hasPlayed) = (from, to, true);
        base.Play();
    }
}
