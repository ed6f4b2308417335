using System.Numerics;

namespace Murvel.Client.Characters;

/// <summary>How far something that hangs loosely lags behind its place. Only a change of speed moves it.</summary>
public sealed class LooseSpring
{
    /// <summary>Seconds; a longer step would make the spring unstable.</summary>
    private const float LongestStep = 0.05f;

    private Vector3 _place;
    private Vector3 _velocity;
    private Vector3 _lagVelocity;

    /// <summary>Metres, in the world.</summary>
    public Vector3 Lag { get; private set; }

    /// <summary>After a jump, or a time out of sight, it begins at rest.</summary>
    /// <param name="stiffness">For each square second.</param>
    /// <param name="damping">For each second.</param>
    public void Follow(Vector3 place, float delta, float stiffness, float damping)
    {
        var velocity = (place - _place) / delta;
        if (delta > 4 * LongestStep || Vector3.Distance(place, _place) > 2)
            (Lag, _lagVelocity, velocity) = (default, default, default);
        else
        {
            var step = Math.Min(delta, LongestStep);
            _lagVelocity += _velocity - velocity - (Lag * stiffness + _lagVelocity * damping) * step;
            Lag += _lagVelocity * step;
        }

        (_place, _velocity) = (place, velocity);
    }
}
