/*
 * Keeps the character at a post in line with the post's model. Setup stores the battle and
 * subscribes; SetupCharacter then does the main work, once the battle is ready and again whenever
 * the holder changes: it lets go of the old character, finds or creates the new one, and copies
 * gear and, on an enemy base, health. The ground zone and the marker of an empty post are driven
 * from here too. Dispose removes the character from the location and drops the references.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>A post at a clan building. Whoever holds it is seen standing there, armed as the post is.</summary>
public sealed class DefenceSlotController : ControllerBase, IUseTargetController
{
    /// <summary>Seconds; the defender keeps what the post gives for as long as it stands there.</summary>
    private const float EffectDuration = 100_500;

    [Authored] private Transform _spawnPoint;
    [Authored] private DefenceSlotZoneController _zone;
    [Authored] private DefenceSlotInteraction _interaction;

    private BattleController? _battle;
    /// <summary>
    /// Still set after the defender has died, so use IsDefended to ask for a living one. Only
    /// TakeCharacter and TryLeaveCharacter change it.
    /// </summary>
    private GameCharacterController? _character;

    /// <summary>A defender has come, gone or fallen.</summary>
    public event Action? OnDefenceChanged;

    [Authored] public string SlotId { get; private set; } = "";

    [Authored] public EntryPointContainer EntryPointContainer { get; private set; }

    [NotAuthored]
    public DefenceSlot? DefenceSlot { get; private set; }

    [NotAuthored]
    public ClanBuildingModel? Building { get; private set; }

    public string ControllerTag => "defence_slot";

    public string UseTargetId => "not_used";

    /// <summary>
    /// False before Setup and after Dispose, as both references are empty then.
    /// </summary>
    public bool CheckUse() => DefenceSlot is not null && _battle is { Location.IsMyClanBase: true };

    public bool IsDefended() => _character is { Model.IsDead: false };

    public void Setup(BattleController battle, ClanBuildingModel building, DefenceSlot defenceSlot)
    {
        (_battle, Building, DefenceSlot) = (battle, building, defenceSlot);
        _zone.Setup(defenceSlot);
        _interaction.Init();
        // Zones and figures of straw react to the overview only on the own base.
        if (battle.Location.IsMyClanBase)
            FollowOverview(battle);
        Listen(defenceSlot, nameof(defenceSlot.OnCharacterChanged), SetupCharacter);
        Listen(defenceSlot.EquipInventories, nameof(IInventories.InventoryChanged), (IInventories _) => SyncInventories());
        // The character is set up only once the battle is ready, either now or when it says so.
        if (battle.Inited)
            SetupCharacter();
        else
            Listen(battle, nameof(battle.OnInited), SetupCharacter);
    }

    public void ApplyGlobalDefenceBonus(GlobalDefenceBonusStatusEffect effect)
    {
        if (IsDefended())
            _character!.Model.StatusEffects.ApplyStatusEffect(effect);
    }

    public void RemoveGlobalDefenceBonus(GlobalDefenceBonusStatusEffect effect)
    {
        if (IsDefended())
            _character!.Model.StatusEffects.RemoveStatusEffect(effect);
    }

    /// <summary>
    /// The dead are left where they fell.
    /// </summary>
    public void ResetPosition()
    {
        if (!IsDefended())
            return;

        _character!.Model.SetPosition(_spawnPoint.Position);
        _character.Model.SetRotation(Angles.ToEuler(_spawnPoint.Rotation));
    }

    public void Dispose()
    {
        // Has to come before the references are cleared, because taking the character out of the
        // location needs the battle.
        TryLeaveCharacter();
        _interaction.Dispose();
        EndListening();
        (_battle, Building, DefenceSlot) = (null, null, null);
    }

    private void FollowOverview(BattleController battle)
    {
        var (overview, list) = (battle.DefenceOverviewController, battle.BattleUiController.Container.DefenceOverviewUi);
        Listen(overview, nameof(overview.OnStateChanged), _zone.OnDefenceOverviewStateChanged);
        Listen(overview, nameof(overview.OnStateChanged), _interaction.OnDefenceOverviewStateChanged);
        Listen(list, nameof(list.OnDefenceSlotSelected), _zone.OnDefenceSlotSelected);
    }

    private void SetupCharacter()
    {
        if (_battle is null || DefenceSlot is not { } slot)
            return;

        // The same member keeps the character, and only gear, health and position are brought up
        // to date.
        if (_character is not null && _character.Model.MemberUid != slot.MemberUid)
            TryLeaveCharacter();
        if (_character is null && slot.HasCharacter)
            TakeCharacter(FindCharacter(slot) ?? CreateCharacter(slot));
        // Back to the radius of an empty post first: SyncInventories sets the real one, but
        // returns early when nobody stands here.
        _zone.UpdateRadius(null);
        SyncInventories();
        // Damage from the post's record is applied only on an enemy base.
        if (_battle.Location.IsEnemyClanBase)
            SyncHealth();
        // Comes after SyncHealth, since it moves only a defender who isn't dead.
        ResetPosition();
        _interaction.SetVisualRootActive(!slot.HasCharacter);
    }

    /// <summary>The location may have been left with the defender in it.</summary>
    private CharacterModel? FindCharacter(DefenceSlot slot) =>
        _battle!.Location.Characters.GetValues().FirstOrDefault(character => character.MemberUid == slot.MemberUid);

    private CharacterModel? CreateCharacter(DefenceSlot slot)
    {
        var (battle, world) = (_battle!, _battle!.World);
        // Nobody can be created without a clan of the player's own, not even on an enemy base; the
        // post then stays without a character.
        if (world.Clans.MyClan is not { } clan)
            return null;

        var (rules, isHome, references) = (world.References.ClanPvPDescription.DefenceSlot, battle.Location.IsMyClanBase, world.References);
        // The player's own defender takes name and looks from the live profile, others from what
        // the slot has stored. Behaviour from the slot is given only to enemies, and a dead
        // defender is placed where the slot says it fell.
        var isOwn = isHome && slot.MemberUid == clan.PlayerUid;
        var view = !isHome ? rules.EnemyAvatarViewId : isOwn ? rules.OwnAvatarViewId : rules.AllyAvatarViewId;
        var look = isOwn ? world.Player.Character.Customization : slot.Customization;
        return battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = world,
            Location = battle.Location,
            AvatarDescription = references.Avatars[rules.AvatarId],
            CustomAvatarView = references.AvatarsView[view],
            Position = slot.IsDead ? slot.Position : _spawnPoint.Position,
            Rotation = Angles.ToEuler(_spawnPoint.Rotation).Y,
            CustomBehaviour = isHome ? null : slot.Description.Behaviour,
            CustomBehaviourRelation = isHome ? null : references.BehaviourRelations.Relations.GetValueOrDefault(slot.Description.BehaviourRelationId),
            Name = isOwn ? world.Player.Name : slot.Name,
            Gender = look.Gender,
            SkinColor = look.SkinColor,
            HairColor = look.HairColor,
            Bodyparts = look.Bodyparts,
            MemberUid = slot.MemberUid,
            InitialLevel = 1,
            LootDroppingSuppression = true,
        });
    }

    private void TakeCharacter(CharacterModel? character)
    {
        // Without a controller for the character there is nothing to hold, and neither the effect
        // nor the event follows.
        if (character is null || !_battle!.TryGetCharacterController(character, out _character))
            return;

        _character.Model.OnDeath += HandleDeath;
        _character.Model.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = _battle.World.References.BuiltinStatusEffectTypes.DefenceSlot,
            Duration = EffectDuration,
            BuildingDefenceSlotDescription = DefenceSlot!.Description,
        });
        OnDefenceChanged?.Invoke();
    }

    private void TryLeaveCharacter()
    {
        if (_character is not { } leaving)
            return;

        // Cleared before the event below, so that listeners who ask IsDefended already get false.
        // The death handler goes before the removal, so that nothing the removal does can reach
        // it.
        _character = null;
        leaving.Model.OnDeath -= HandleDeath;
        _battle!.Location.RemoveLocationObject(leaving.Model);
        OnDefenceChanged?.Invoke();
    }

    private void SyncInventories()
    {
        if (_character is null || DefenceSlot is not { HasCharacter: true } slot)
            return;

        var worn = _character.Model.Equip.InventoryParts[0].Cells;
        // Cells are paired by position, and Zip ends with the shorter list; cells beyond that are
        // left alone.
        foreach (var (cell, given) in worn.Zip(slot.EquipInventories.InventoryParts[0].Cells))
        {
            // Cells that already look right are skipped, so an unchanged item isn't taken off and
            // put on again. Two empty cells count as equal.
            if (given.Stack is null ? cell.Stack is null : given.Stack.LooksEqual(cell.Stack))
                continue;
            if (cell.Stack is not null)
                cell.Remove();
            // The character wears a clone, while the post's inventory keeps its own stack.
            if (given.Stack is not null)
                cell.Add(given.Stack.Clone());
        }

        // Gear can change the weapon and with it the reach, so the zone is measured again after
        // each sync.
        _zone.UpdateRadius(_character.Model);
    }

    private void SyncHealth()
    {
        if (_character is null)
            return;

        var health = _character.Model.Stats.Health;
        // With a maximum of 500 and a damage of 120 the defender is left with 380. The maximum is
        // read at this moment, so whatever changes it has to come earlier.
        health.Set(DefenceSlot!.IsDead ? 0 : health.Maximum - DefenceSlot.Damage);
    }

    /// <summary>
    /// The character is kept, but IsDefended is false from here on, which listeners have to learn.
    /// </summary>
    private void HandleDeath() => OnDefenceChanged?.Invoke();
}
