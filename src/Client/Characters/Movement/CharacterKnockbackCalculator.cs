/*
 * Spreads a displacement over a fixed time and lifts the skeleton in an arc meanwhile. Start
 * stores the throw; OnUpdate then moves the body, sets the hop and syncs the model's position.
 * Call OnUpdate only while IsActive: it doesn't check that itself, and a call that leaves no time
 * plays the landing effect.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Throws a character back: fast at first and slower to the end, with a small hop.</summary>
public sealed class CharacterKnockbackCalculator(GameCharacterController character, NavMeshAgent? agent)
{
    private const float Duration = 0.35f;
    private const float HopHeightRatio = 0.4f;
    private const float MinHopHeight = 0.2f;
    private const float MaxHopHeight = 0.6f;

    private Vector3 _displacement;
    private float _remaining;
    private Transform? _skeleton;
    private float _hopHeight;
    private float _appliedHopOffset;
    private string? _landingFxPath;

    public bool IsActive => _remaining > 0;

    public void Start(Vector3 displacement, string? landingFxPath)
    {
        var distance = displacement.xz().Length();
        if (distance < 0.001f)
            return;
        // Takes the old hop off the old skeleton before _skeleton changes.
        Stop();
        (_skeleton, _landingFxPath, _displacement, _remaining) =
            (character.ActiveSkeleton.Transform, landingFxPath, displacement, Duration);
        // A throw of 1 m hops 0.4 high, one of 0.3 m is raised to 0.2, and one of 2 m is held to
        // 0.6.
        _hopHeight = Math.Clamp(distance * HopHeightRatio, MinHopHeight, MaxHopHeight);
    }

    public void OnUpdate(float dt)
    {
        _remaining -= dt;
        var left = CharacterMath.Clamp01(_remaining / Duration);
        // The factor falls evenly towards 0, so the steps add up to nearly the whole displacement:
        // ten of 0.035 s cover 0.9 of it.
        var step = _displacement * (left * 2 / Duration * dt);
        var body = character.CharacterContainer.Transfrom;
        if (agent is { IsOnNavMesh: true })
            agent.Move(step);
        else if (character.Stage.Navigation.Nearest(body.Position + step, 1) is { } ground)
            body.Position = ground;
        // It is 0 at both ends and _hopHeight halfway, so the last update puts the skeleton back.
        SetHopOffset(left * (1 - left) * 4 * _hopHeight);
        character.Model.SyncPosition(body.Position);
        if (!IsActive)
            character.PlayKnockbackLandingFx(_landingFxPath);
    }

    public void Stop()
    {
        SetHopOffset(0);
        _remaining = 0;
    }

    private void SetHopOffset(float offset)
    {
        if (_skeleton.Alive())
            _skeleton.LocalPosition += Vector3.UnitY * (offset - _appliedHopOffset);
        _appliedHopOffset = offset;
    }
}
