using Murvel.Client.Core;
using Murvel.Platform.Physics;

namespace Murvel.Client.Places;

/// <summary>Steps the physics along with the simulation: once a tick at most, and in finer steps during slow motion.</summary>
public sealed class BattlePhysics(PhysicsWorld physics, GameSpeed speed)
{
    /// <summary>A frame as long as a step must make one, however the two were rounded.</summary>
    private const double Rounding = 1e-5;

    private double _accumulatedDeltas;

    public void Update(double dt)
    {
        var step = physics.StepSeconds * speed.GetSpeedModifier() switch { <= 0.25f => 0.25f, <= 0.5f => 0.5f, _ => 1 };
        _accumulatedDeltas = Math.Min(_accumulatedDeltas + dt, 2 * step);
        if (_accumulatedDeltas < step - Rounding)
            return;

        _accumulatedDeltas -= step;
        physics.Step(step);
    }

    /// <summary>The first step is the costly one; it is taken behind the loading screen.</summary>
    public void PrewarmColliderIslands() => physics.Step();
}
