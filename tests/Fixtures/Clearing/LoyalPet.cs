/*
 * Leads a pet to a spot beside and behind its master, and lets it sleep after six seconds without
 * moving. It runs in the game's fixed steps and leaves the walking itself to the stroller.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Keeps near its master, and lies down when nothing happens.</summary>
public sealed class LoyalPet : Component, IStepped
{
    private const float Near = 2.2f;
    private const float Far = 6;

    [Authored] private Stroller _stroller;
    [Authored] private Transform _master;

    private Vector3 _goal;
    private float _idle;

    public void Step(float seconds)
    {
        var distance = Vector3.Distance(Transform.Position, _master.Position);
        // Beyond 3.6 metres it hurries to catch up.
        _stroller.IsRunningFast = distance > Far * 0.6f;
        var side = _master.Position - _master.Right * 1.1f - _master.Forward * 0.8f;
        // A new way is only sought once the spot has moved more than 0.8 metres from the last
        // goal, not in every step.
        if (distance > Near && Vector3.Distance(side, _goal) > 0.8f)
        {
            _goal = side;
            _idle = 0;
            _stroller.GoTo(side);
        }
        if (_stroller.IsMoving)
            return;
        var wasAwake = _idle < 6;
        _idle += seconds;
        // True only in the step in which the time passes six seconds, so the clip starts once and
        // not again and again.
        if (wasAwake && _idle >= 6)
            _stroller.Do("ActionSleep");
    }
}
