/*
 * Opens chests and serves as the base for those with other locks. Action sends an unlocked chest
 * straight to OnUnlockComplete; a locked one must pass CheckLocks, and then an unlock action is
 * queued for the player and watched by the process helper. When that calls Complete, OnUnlocked
 * runs first and OnUnlockComplete then shows or drops the loot. Subclasses change only the lock
 * check and the OnUnlocked step, as Action is sealed.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens a chest, which may take a while; what is in it is then shown, or falls out.</summary>
[TypeKey<UseBehaviorBase>("loot")]
public class UseLootObjectBehavior(BattleController battle) : UseBehaviorBase<LocationChestController>(battle)
{
    public override string GetVerb(IUseTargetController target) => "ui_hud_open";


    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.LootSprite;

    private readonly UseProcessHelper _process = new(battle);

    /// <summary>
    /// The helper belongs to this behaviour and has to be disposed of with it.
    /// </summary>
    public override void Dispose()
    {
        _process.Dispose();
        base.Dispose();
    }

    protected sealed override void Action(LocationChestController target)
    {
        var loot = target.LootModel;
        PlayerModel.SetDirectionTo(loot.Position);
        // Unlocked earlier: no lock check, no waiting and no OnUnlocked.
        if (loot.UnlockModel.State)
        {
            OnUnlockComplete(loot, instant: true);
            return;
        }

        if (!CheckLocks(loot))
            return;

        var description = loot.Description;
        var duration = description.UnlockDescription.UnlockDuration;
        var action = PlayerModel.Enqueue(new UnlockLootObjectAction(PlayerModel, loot, Battle.Location, loot.UnlockModel, World));
        // A scale of 0 or less means that the design sets none, and Watch is left to its own
        // defaults for scale and offset.
        if (description.LootProgressBarScale > 0)
            _process.Watch(
                target.GetOrigin(), action, duration, Complete, description.LootProgressBarScale, description.LootProgressBarOffset);
        else
            _process.Watch(target.GetOrigin(), action, duration, Complete);
        // An unlocking that takes no time has no sound of its own.
        if (duration > 0)
            PlayVariant(description.UnlockSounds, loot);

        void Complete()
        {
            // The hook comes before the loot is shown or dropped, so a tool is worn by then.
            OnUnlocked(loot);
            OnUnlockComplete(loot, instant: false);
        }
    }

    /// <summary>A refusal tells the player why.</summary>
    protected virtual bool CheckLocks(LootObjectModel loot)
    {
        // Judges by the player's side of the lock; subclasses may ask for something else, but must
        // give the reason themselves, since Action just stops on false.
        if (loot.UnlockModel.CanBeUnlocked(Player))
            return true;

        Notify(loot.LockedMessage.ToLocalized());
        return false;
    }

    protected virtual void OnUnlocked(LootObjectModel loot)
    {
    }

    private void OnUnlockComplete(LootObjectModel loot, bool instant)
    {
        // The end of the action doesn't prove success, so the state is read again; if still
        // locked, the player says so and no loot appears.
        if (!loot.UnlockModel.State)
        {
            PlayerModel.SpeechModel.Say("ui_locked", NotifyHudType.Bad, NotifyHudPriority.Great);
            return;
        }

        var description = loot.Description;
        // Left out for a chest that was already open, or each look inside would raise the
        // difficulty again.
        if (description.IncreaseLocationDifficulty && !instant)
            IncreaseDifficulty(Battle.Location.Description);

        // A chest with a Drop scatters its loot only when it has just been unlocked. Used again
        // later, it opens the dialog like one without a Drop.
        if (description.Drop is null || instant)
        {
            Manager.DialogsManager.ShowFullscreenDialog(
                LootDialogContext.ForLoot(loot.Inventories, description.Name.ToLocalized(), description.LootTitleSprite));
            PlayVariant(description.LootSounds, loot);
        }
        else
        {
            GatheringActionViewNotify.Show(Battle, loot.ProcessDropLoot(PlayerModel, Battle.Location));
        }
    }

    private void IncreaseDifficulty(LocationDescription location)
    {
        if (!location.HasDifficulties)
        {
            DevelopmentBuild.Error(
                "LocationObject: wrong operation 'increase_location_difficulty'. operation can be applied only for locations with "
                + $"defined 'difficulties'. location: '{location.Id}' doesn't.");
        }

        World.LocationDifficulties.IncreaseDifficultyPassage(location);
    }

    /// <summary>Each look of a chest has its own sound, as far as the list goes.</summary>
    private void PlayVariant(IReadOnlyList<AudioView> sounds, LootObjectModel loot)
    {
        // With 3 sounds, a PrefabIndex of 5 is clamped to 2 and plays the last. An empty list has
        // to be left out first, as Clamp throws when its upper bound is -1.
        if (sounds.Count > 0)
            Manager.SoundManager.PlaySound(sounds[Math.Clamp(loot.PrefabIndex, 0, sounds.Count - 1)]);
    }
}
