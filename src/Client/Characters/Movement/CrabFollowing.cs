using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Navigation;

namespace Murvel.Client.Characters;

/// <summary>Turns steps that run into a wall into steps along it, and keeps to the side once chosen.</summary>
public sealed class CrabFollowing(AdaptiveMovementDescription description)
{
    // Metres.
    private const float Tiny = 0.01f;

    // The cosine of the angle by which the input may turn before a slide begins anew.
    private const float SameInput = 0.8f;

    // The cosine of the angle by which a wall may turn and still be the same.
    private const float SameWall = 0.5f;
    private const int MostTurns = 10;

    private readonly float _sideWalkCosine = MathF.Cos(description.CrabSideWalkAngle * CharacterMath.RadiansPerDegree);

    // The direction that began the slide, then the one taken at each wall.
    private readonly List<Vector3> _directions = new(MostTurns + 2);
    private Vector3 _reflected;

    // The direction that the last wall faces.
    private Vector3 _wall;
    private float _freeWalk;

    // Metres walked against the input, never above 0.
    private float _backwardWalk;

    private bool IsBackFarEnough => _backwardWalk < 0 && _backwardWalk <= Tiny - description.CrabMaxBackwardWalk;

    public void Reset()
    {
        _directions.Clear();
        (_reflected, _freeWalk, _backwardWalk) = (Vector3.Zero, 0, 0);
    }

    /// <param name="step">Metres.</param>
    public void CrabStep(NavMeshAgent agent, Vector3 input, float step)
    {
        if (_directions is [var first, ..] && (Vector3.Dot(input, first) < SameInput || IsBackFarEnough))
            Reset();
        if (step < Tiny)
        {
            agent.Move(input * step);
            return;
        }
        if (_directions.Count == 0)
            _directions.Add(input);

        while (step > 0)
        {
            var current = _directions[^1];
            var along = Vector3.Dot(input, current);
            var pace = along < _sideWalkCosine ? description.CrabSlowDownSideSpeed : 1;

            // Never farther back than allowed, or it would rock to and fro in a corner.
            var allowed = along < -Tiny ? Math.Max(description.CrabMaxBackwardWalk + _backwardWalk, 0) / -along : float.MaxValue;
            var length = Math.Min(step * pace, allowed);
            var wall = FindWall(agent, current, length);
            var walked = wall?.Distance ?? length;
            agent.Move(current * walked);
            _backwardWalk = Math.Min(0, _backwardWalk + along * walked);
            if (wall is not { Normal: var normal })
            {
                _freeWalk += walked;
                _directions.RemoveAt(_directions.Count - 1);
                return;
            }
            if (_directions.Count > MostTurns)
            {
                Reset();
                return;
            }
            Turn(current, normal);
            step -= walked / pace;
        }
    }

    private NavMeshHit? FindWall(NavMeshAgent agent, Vector3 direction, float length)
    {
        if (agent.Cast(agent.Transform.Position + direction * length) is not { } hit
            || Math.Abs(Vector3.Dot(hit.Normal, direction)) < 0.01f)
            return null;

        // A wall that only curves a little is left to the agent's own sliding; so is one round thing, or the player would stick to it.
        return _directions is [.., var before, _] && hit.Distance < Tiny
            && (Vector3.Dot(before, direction) > 0.9f || Vector3.Dot(_wall, hit.Normal) > SameWall)
            ? null
            : hit;
    }

    private void Turn(Vector3 current, Vector3 normal)
    {
        if (_freeWalk > description.CrabMaxFreeRangeToRememberReflection)
            _reflected = Vector3.Zero;
        var tangent = CharacterMath.NormalizeOrZero(Vector3.Cross(normal, Vector3.UnitY));
        var before = _directions is [.., var previous, _] ? previous : -_reflected;
        var agreement = before == Vector3.Zero
            ? Vector3.Dot(tangent, current)
            : Vector3.Dot(Vector3.Cross(before, current), Vector3.Cross(current, tangent));
        _reflected = agreement < 0 ? -tangent : tangent;
        _directions.Add(_reflected);
        (_wall, _freeWalk) = (normal, 0);
    }
}
