/*
 * Prepares the player's character for a scene and then drives the behaviours that act on it. The
 * model is placed at the entrance by SyncModelAfterLoad, and InitPlayerCharacterAttachment builds
 * the list of behaviours once the character has a view; EngineBasedUpdate ticks that list and
 * Dispose takes it down. A revival noted by TryReviveDeadPlayer decides whether PrepareBody hides
 * the body, which WakeUpBehavior later brings back.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Routines;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>The player's side of a scene: arrival, waking after a death, and the behaviours that act for the player.</summary>
public sealed class PlayerController : BattleBehaviour
{
    private const string WendigoId = "brk_mob_wendigo_night";

    /// <summary>In the order in which they are ticked.</summary>
    private readonly List<PlayerBehaviour> _behaviours = [];
    /// <summary>
    /// Remembers the revival for this scene after the model's own IsRevived has been reset; nothing
    /// here sets it back to false.
    /// </summary>
    private bool _fromRevive;

    public PlayerController(BattleController battle) : base(battle) => TargetDetection = new PlayerTargetDetection(battle);

    public CharacterModel Character => PlayerModel;

    public GameCharacterController CharacterController => Battle.PlayerCharacter;

    public CharacterModelView CharacterModelView => CharacterController.ModelView;

    public PlayerTargetDetection TargetDetection { get; }

    /// <summary>Null until the player's body is attached.</summary>
    public PlayerAutoExitFromLocationBehaviour? AutoExitFromLocation { get; private set; }

    /// <summary>It exists as long as the player has a view.</summary>
    public PlayerUseBehaviors UseBehaviors { get; private set; } = null!;
    public PlayerPinnedTaskBehaviour? PinnedTaskBehaviour { get; private set; }

    /// <summary>
    /// Raised by TryReviveDeadPlayer and lowered only at the end of WakeUpBehavior.
    /// </summary>
    public bool IsCurrentlyWakingUp { get; private set; }

    /// <summary>
    /// Has to run before PrepareBody, which reads the revival noted here. A player who is dead away
    /// from home isn't revived by this, but a revival already marked in the model is still taken
    /// up.
    /// </summary>
    public void TryReviveDeadPlayer()
    {
        if (Character.IsDead && World.GlobalMapMovement.IsNearHomeLocation)
            Player.ReviveCharacter();
        if (!Player.IsRevived)
            return;

        _fromRevive = true;
        IsCurrentlyWakingUp = CheckReviveRequirements();
        // The mark is used up here, so that a later scene doesn't take the same revival for a new
        // one.
        Player.IsRevived = false;
    }

    /// <summary>Whether this scene begins with the player lying at home after a death.</summary>
    public bool CheckReviveRequirements() => _fromRevive && World.GlobalMapMovement.IsNearHomeLocation;

    public void SyncModelAfterLoad()
    {
        var entrance = Battle.PlayerLocationEntrance;
        Character.SetPosition(Battle.FindArrivalPlace(entrance));
        Character.SetRotation(entrance.Rotation);
        Character.InitPosition();
        // GetDeathReason reads the last hit, so one from before the arrival mustn't remain.
        Character.ResetLastHit();
        Character.Digestion.SetLocation(Battle.Location.Description.TemperatureLevel);
        Character.Temperature.SetLocation(Battle.Location.Description.TemperatureLevel);
    }

    /// <summary>
    /// Needs the player's character and its view. UseBehaviors and AutoExitFromLocation are null
    /// until this has run, and EngineBasedUpdate has nothing to tick.
    /// </summary>
    public void InitPlayerCharacterAttachment()
    {
        Battle.PlayerCharacterAttachment.Init(CharacterController);
        Listen(Character.Customization, nameof(Character.Customization.OnChange), () => UpdateBodyparts(changeGenderForCatchBall: true));
        Listen(CharacterModelView, nameof(CharacterModelView.OnEqipmentChanged), OnEquipmentChanged);
        UseBehaviors = new PlayerUseBehaviors(Battle);
        // The order matters at each tick: targets are detected before the use behaviours and the
        // automatic exit run. TargetDetection already exists from the constructor, but is ticked
        // and disposed only as part of this list.
        _behaviours.AddRange(
            new PlayerUpdateBehaviour(Battle),
            TargetDetection,
            UseBehaviors,
            new PlayerEquipBehaviour(Battle),
            new PlayerCombatStateClassifierBehaviour(Battle),
            AutoExitFromLocation = new PlayerAutoExitFromLocationBehaviour(Battle),
            new PlayerTeleportingBehaviour(Battle),
            new PlayerLandmarkDiscoveryBehaviour(Battle, TargetDetection),
            new PlayerCharacterInvincibilityBehaviour(Battle));
        if (Player.NavigationMap.FogOfWar.CheckCurrentLocationWithLocationFogOfWar())
            _behaviours.Add(new PlayerFogOfWarRevealingBehaviour(Battle));
        _behaviours.Add(new PlayerOpenRateUsBehaviour(Battle));
        if (Player.Description.PinnedTaskBehaviourEnabled)
            _behaviours.Add(PinnedTaskBehaviour = new PlayerPinnedTaskBehaviour(Battle));
    }

    public void PrepareBody()
    {
        UpdateBodyparts(changeGenderForCatchBall: true);
        if (CheckReviveRequirements())
            CharacterController.DisableBodyAfterCharacterRespawn();
    }

    public void UpdateBodyparts(bool changeGenderForCatchBall) =>
        CharacterController.TODOHandleApplyCustomization(regenerateBody: true, changeGenderForCatchBall);

    /// <summary>
    /// Lasts about 3.8 seconds: the body rises after 2, the phrase and the unlocked interface
    /// follow at 3.2, and the waking flag falls at the end. It has to be run through, since the
    /// unlocking and the flag come after waits.
    /// </summary>
    public IEnumerator WakeUpBehavior()
    {
        var uiLock = new UiLock("after_dead");
        Battle.BattleUiController.LockUi(uiLock);
        yield return Wait.Seconds(2);
        Manager.SoundManager.PlaySound("sounds_character_player_revive");
        CharacterController.AliveBodyAnimation(true);
        yield return Wait.Seconds(1.2f);
        Character.SayOneOf(Player.Description.AfterDeadPhrases, World.Random);
        Battle.BattleUiController.UnlockUi(uiLock);
        yield return Wait.Seconds(0.6f);
        IsCurrentlyWakingUp = false;
    }

    /// <summary>
    /// Does nothing when the pinned task behaviour is switched off in the player's description.
    /// </summary>
    public void AfterLoadingScreenVanishes() => PinnedTaskBehaviour?.EnableTracking();

    public void EngineBasedUpdate(double dt)
    {
        // One of them may take the player out of the location.
        for (var i = 0; i < _behaviours.Count && Battle.IsPlaying; i++)
            _behaviours[i].Update(dt);
    }

    /// <summary>As if the player had pressed the use button in front of it.</summary>
    public void Interact(IUseTargetController target)
    {
        if (target.CheckUse())
            UseBehaviors.TryStartInteraction(target);
    }

    /// <summary>
    /// The first matching arm wins, so the order is part of the rule. Without an attacker, a
    /// building id gives Furniture and a missing or empty one gives Other. With an attacker, bot
    /// and animal are tested before the particular ids, so a bot with the wendigo's id counts as
    /// Bot.
    /// </summary>
    public DeathReason GetDeathReason() => Character.LastHit switch
    {
        { Attacker: null, BuildingId: null or "" } => DeathReason.Other,
        { Attacker: null } => DeathReason.Furniture,
        { Attacker.AvatarView.IsBot: true } => DeathReason.Bot,
        { Attacker.AvatarView.IsAnimal: true } => DeathReason.Animal,
        { Attacker.AvatarId: WendigoId } => DeathReason.Wendigo,
        { Attacker.AvatarView.Id: var view } when view == World.References.ClanPvPDescription.DefenceSlot.EnemyAvatarViewId =>
            DeathReason.ClanPvP,
        _ => DeathReason.Other,
    };

    public override void Dispose()
    {
        base.Dispose();
        Battle.PlayerCharacterAttachment.Dispose();
        // Backwards, so that behaviours created later, which may depend on earlier ones as
        // landmark discovery does on TargetDetection, are disposed first.
        for (var i = _behaviours.Count - 1; i >= 0; i--)
            _behaviours[i].Dispose();
        _behaviours.Clear();
    }

    /// <summary>
    /// Changes in weapon and quick cells leave the body as it is. Other cells regenerate it, and
    /// only catch_ball passes true for the gender change.
    /// </summary>
    private void OnEquipmentChanged(IInventoryCell cell)
    {
        if (cell.Tag is not ("weapon" or "quick"))
            UpdateBodyparts(changeGenderForCatchBall: cell.Tag == "catch_ball");
    }
}
