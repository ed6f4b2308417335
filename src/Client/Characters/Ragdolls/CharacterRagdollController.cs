/*
 * Runs the fall of a dead body. EnableRagdoll starts or ends the limp state and resets the freeze
 * timer, AddWeaponImpulse starts it and throws the body, and UpdateRagdoll, which has to be called
 * each frame, counts down and stiffens the body where it lies. SetDeathPose is the way without
 * physics: it poses the animator and marks the body as frozen at once. RagdollFreezed is therefore
 * the common sign that a body has come to rest, and CharacterWaterController waits for it.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>
/// Chooses in AddImpulse between a push and a spin. Both act as a single impulse, not as a lasting
/// force.
/// </summary>
public enum ImpulseType
{
    Force,
    Torque,
}

/// <summary>Throws the <see cref="Ragdoll"/> beside it, freezes it after a while, or lays the body down in a stored pose.</summary>
public sealed class CharacterRagdollController : ControllerBase
{
    /// <summary>Seconds.</summary>
    public const float DefaultFreezeTime = 7;

    /// <summary>Metres a second of a blow without a weapon.</summary>
    private const float BareHandedSpeed = 10;

    /// <summary>Degrees by which a sideways blow turns the throw.</summary>
    private const float SidewaysAngle = 80;

    /// <summary>
    /// Names that a skeleton lacks are skipped, so one list serves bodies with one eye or two.
    /// </summary>
    private static readonly string[] Eyes = ["eye", "eye_l", "eye_r"];

    /// <summary>Clips that begin lying down. A player wakes from one of the first two.</summary>
    [Authored] private AnimationClip[]? _deathPoses;

    private bool _autoFreeze = true;
    private bool _blockImpulse;
    private float _ragdollFreezeTime = DefaultFreezeTime;
    /// <summary>
    /// Seconds left until the freeze. Filled only by EnableRagdoll, so a new freeze time does not
    /// affect a fall that is under way.
    /// </summary>
    private float _ragdollTimer;

    /// <summary>Raised when it freezes by itself.</summary>
    public event Action? OnRagdollDeactivated;

    /// <summary>
    /// Stays true after the freeze, until the ragdoll is disabled.
    /// </summary>
    public bool RagdollEnabled { get; private set; }

    public bool RagdollFreezed { get; private set; }

    public bool HasDeathPoses => _deathPoses is not null;

    /// <summary>By <see cref="CharacterRagdollPart"/>.</summary>
    public IReadOnlyList<RigidBody> RagdollRigidbodies => Ragdoll.Bodies;

    public Transform LeftHand => Skeleton.FirstBone("hand_l");

    public float TotalWeight => Ragdoll.Mass;

    private Ragdoll Ragdoll => field ??= Get<Ragdoll>()!;

    private CharacterSkeletonContainer Skeleton => field ??= Get<CharacterSkeletonContainer>()!;

    public void EnableAutoFreeze(bool enable) => _autoFreeze = enable;

    public void SetRagdollFreezeTime(float seconds) => _ragdollFreezeTime = seconds;

    /// <summary>With <paramref name="blockImpulse"/> only weapons throw it.</summary>
    public void EnableRagdoll(bool enable, bool blockImpulse)
    {
        // Enabling twice changes nothing, so the timer and the impulse block of the first call
        // stay. Disabling passes even when the ragdoll was never enabled if a death pose has set
        // the frozen flag, since that flag must be cleared.
        if (enable == RagdollEnabled && (enable || !RagdollFreezed))
            return;

        (RagdollEnabled, RagdollFreezed, _blockImpulse, _ragdollTimer) = (enable, false, enable && blockImpulse, _ragdollFreezeTime);
        if (enable)
        {
            Ragdoll.GoLimp();
            ShutEyes();
        }
        else
        {
            Ragdoll.Stiffen();
        }

        foreach (var hung in Owner.Down<AdditionalRigidbodyContainer>())
        {
            if (enable)
                hung.Drop();
            else
                hung.PutOn();
        }
    }

    public void DisableRagdoll() => EnableRagdoll(false, false);

    public bool RigidbodyExists(int index) => index >= 0 && index < RagdollRigidbodies.Count;

    public void AddImpulse(int index, Vector3 impulse, ImpulseType impulseType)
    {
        if (!RigidbodyExists(index))
            return;

        if (impulseType == ImpulseType.Force)
            RagdollRigidbodies[index].AddImpulse(impulse);
        else
            RagdollRigidbodies[index].AddTorqueImpulse(impulse);
    }

    /// <summary>
    /// Picks evenly among the parts that this rig has, or gives null if it has none of them.
    /// </summary>
    public CharacterRagdollPart? GetRandomExistRigidbodyPart(IEnumerable<CharacterRagdollPart> parts) =>
        parts.Where(part => RigidbodyExists((int)part)).ToList() is { Count: > 0 } known ? known[Stage.Random.Next(known.Count)] : null;

    /// <summary>Lets the body go limp and throws it away from the attacker. A ghost floats off instead.</summary>
    public void AddWeaponImpulse(EquipmentController? weapon, Vector3 attackPosition, bool isGhost)
    {
        // Without effect if the body is limp already. A block set by an earlier EnableRagdoll thus
        // survives and is honoured below for a blow without a weapon.
        EnableRagdoll(true, false);
        foreach (var body in RagdollRigidbodies)
            (body.UseGravity, body.Drag) = (!isGhost, isGhost ? 0 : Ragdoll.Drag);

        var away = Directions.UnitOrZero(Transform.Position - attackPosition);
        // A ghost gets the same speed from each weapon: 6 away from the attacker and 10 upwards,
        // with neither gravity nor drag to slow it.
        var velocity = isGhost ? new Vector3(6 * away.X, 10, 6 * away.Z) : away * (weapon?.VelocityHit ?? BareHandedSpeed);
        if (weapon is null)
        {
            if (!_blockImpulse)
                Push(CharacterRagdollPart.Head, velocity);

            return;
        }

        // Turns the throw about the vertical axis, to one side or the other by the side of the
        // blow. Without animation info it goes straight away from the attacker.
        if (weapon.GetAnimationInfo() is { } blow)
            velocity = Vector3.Transform(velocity, Angles.FromEuler(0, blow.RightSide ? -SidewaysAngle : SidewaysAngle, 0));

        if (GetRandomExistRigidbodyPart(weapon.WeaponRagdollTargets?.RagdollParts ?? []) is not { } hit)
            return;

        Push(hit, velocity);
        if (PushedAlongWith(hit) is { } neighbour)
            Push(neighbour, velocity);
    }

    /// <summary>The same place always gives the same pose. The animator must be off.</summary>
    public void SetDeathPose(bool respawnPose, Vector3 position)
    {
        if (_deathPoses is not { } poses)
            return;

        if (poses.Length == 0)
        {
            Stage.Log.Error("Death poses are empty", this);
            return;
        }

        // Uses the exact bits of the position, so the pose needs no storage. The remainder is
        // taken before Math.Abs, which would throw on the smallest integer: a hash of -7 with 3
        // poses gives -1, so index 1.
        var hash = Bits(position.X) ^ (Bits(position.Y) << 2) ^ (Bits(position.Z) >> 2);
        var index = respawnPose ? Stage.Random.Next(Math.Min(poses.Length, 2)) : Math.Abs(hash % poses.Length);
        Skeleton.Animator.Pose(poses[index], 0);
        RagdollFreezed = true;

        // Zero and negative zero are equal but differ in their bits; both must give the same pose.
        static int Bits(float value) => value == 0 ? 0 : BitConverter.SingleToInt32Bits(value);
    }

    public void UpdateRagdoll()
    {
        if (!RagdollEnabled || RagdollFreezed)
            return;

        // Counts on while auto freeze is off, so switching it on after the time has run out
        // freezes the body at the next update.
        _ragdollTimer -= Stage.Time.Delta;
        if (!_autoFreeze || _ragdollTimer > 0)
            return;

        Ragdoll.Stiffen();
        Owner.Down<AdditionalRigidbodyContainer>().ForEach(static hung => hung.Rest());
        RagdollFreezed = true;
        // Comes last, so that listeners find the body stiff and the flag set.
        OnRagdollDeactivated?.Invoke();
    }

    /// <summary>
    /// Relies on the enum order, in which each upper limb stands right before its lower one:
    /// LeftUpperArm is 2 and LeftLowerArm 3, so adding or subtracting one finds the other half.
    /// </summary>
    private static CharacterRagdollPart? PushedAlongWith(CharacterRagdollPart part) => part switch
    {
        CharacterRagdollPart.Chest => null,
        CharacterRagdollPart.Head or CharacterRagdollPart.Spine => CharacterRagdollPart.Chest,
        CharacterRagdollPart.LeftUpperArm or CharacterRagdollPart.RightUpperArm => part + 1,
        CharacterRagdollPart.LeftUpperLeg or CharacterRagdollPart.RightUpperLeg => part + 1,
        _ => part - 1,
    };

    /// <summary>Half a turn of a murvel's eye shuts it.</summary>
    private void ShutEyes()
    {
        foreach (var eye in Eyes)
            Skeleton.Skeleton.Find(eye)?.LocalRotation = Angles.FromEuler(0, 180, 0);
    }

    private void Push(CharacterRagdollPart part, Vector3 velocity)
    {
        // Heavier parts get more speed, to make up for the body they drag along. A part of 10 in a
        // total of 50 divides by 0.8, so 8 becomes 10. The part must weigh less than the total.
        if (RigidbodyExists((int)part) && RagdollRigidbodies[(int)part] is var body)
            body.AddVelocity(velocity / (1 - body.Mass / TotalWeight));
    }
}
