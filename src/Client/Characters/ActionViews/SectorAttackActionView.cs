/*
 * Marks a sector of ground at the character and keeps the mark turned with it on each update. The
 * shared start takes the size from Sector, which each subclass reads from its own action, and
 * spawns the weapon's start effect; the cone adds a hit effect to that.
 */
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>An attack on the ground in front of the character; its mark turns with the character.</summary>
public abstract class SectorAttackActionView(GameCharacterController character) : AreaAttackActionView(character)
{
    /// <summary>Metres and degrees.</summary>
    protected abstract (float Radius, float Angle) Sector { get; }

    /// <summary>
    /// Only the rotation is renewed here; the position was given when the field was shown.
    /// </summary>
    public override void Update() => Field?.SetRotation(Model.Rotation);

    protected override void OnStart()
    {
        base.OnStart();
        var isInCave = Manager.Player is { SpiritCaveModel.IsActive: true };
        // The player's cave decides the look of the mark, whoever the attacker is.
        var address = isInCave ? CircleAreaFieldController.SpiritCaveAddress : CircleAreaFieldController.Address;
        ShowField(address, Model.Position, Sector.Radius, Sector.Angle);
        SpawnAhead(Effects?.FxViewOnStart);
    }

    /// <summary>The shot goes straight ahead, wherever the target is.</summary>
    protected override void PlayWeaponEffects(GameCharacterController? target) =>
        Character.PlayWeaponShotFx(target, Action.Weapon, fixedDirection: true);

    /// <summary>
    /// Position and rotation are read at the call, so a hit effect faces where the character has
    /// turned since the start.
    /// </summary>
    protected void SpawnAhead(FxView? effect) => effect.SpawnAt(Model.Position, Angles.FromEuler(Model.Rotation));
}

/// <summary>A sweep.</summary>
[TypeKey<IActionView>("cone_attack", "double_cone_attack")]
public sealed class ConeAttackActionView(GameCharacterController character) : SectorAttackActionView(character)
{
    protected override (float Radius, float Angle) Sector => (Cone.Radius, Cone.Angle);

    private ConeWeaponAttackAction Cone => (ConeWeaponAttackAction)Action;

    protected override void OnAttackFx() => SpawnAhead(Effects?.FxViewOnHit);
}

/// <summary>A thrust or a beam.</summary>
[TypeKey<IActionView>("line_attack")]
public sealed class LineAttackActionView(GameCharacterController character) : SectorAttackActionView(character)
{
    /// <summary>
    /// The mark of a line is a sector of 10 degrees, whatever its radius.
    /// </summary>
    private const float VisualAngle = 10;

    protected override (float Radius, float Angle) Sector => (((LineWeaponAttackAction)Action).Radius, VisualAngle);
}
