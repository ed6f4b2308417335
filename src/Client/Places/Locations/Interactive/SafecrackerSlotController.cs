/*
 * Runs one safe through being put down, cracked, looted and cleared away. The state is kept in the
 * world's safecracker model; this controller changes it through Put, the countdown and the loot's
 * changes, and UpdateState redraws everything from it. The countdown ends the cracking, and a
 * change of the loot starts a wait after which an open, empty safe is removed. Work on the loot
 * and the player's character starts only once the battle is initialised.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Where a safe is put down for the safecracker. It shows how far he is, and is free again once the safe is emptied.</summary>
public sealed class SafecrackerSlotController : InteractibleObjectController, IDragboxSlotHandler
{
    /// <summary>Metres.</summary>
    private const float IconHeight = 2;

    [Authored] private SceneObject _noSafe;
    [Authored] private SceneObject _lockedSafe;
    [Authored] private SceneObject _unlockVfx;

    private BuildingIconController? _safeOpenIcon;
    private BuildingIconController? _timer;
    private LocationChestController? _safeLootObject;
    private Routine? _countdown;
    private Routine? _reset;

    public override string ControllerTag => "safecracker_slot";

    public string PickupAnimationProfile => Model.Description.PickupDragboxAnimationProfile;

    public string DropAnimationProfile => Model.Description.DropDragboxAnimationProfile;

    private SafecrackerModel Model => BattleController.World.Safecracker;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _safeOpenIcon = BuildingIconController.Take(battleController, BuildingIconController.Exclamation, Transform, IconHeight);
        _timer = BuildingIconController.Take(battleController, BuildingIconController.WithTimer, Transform, IconHeight);
        Listen(battleController, nameof(battleController.OnInited), OnBattleInited);
    }

    public override void Dispose()
    {
        StopAll();
        _safeOpenIcon?.Dispose();
        _timer?.Dispose();
        base.Dispose();
    }

    public override bool CheckUse() => !Model.IsSafeOpen;

    /// <summary>
    /// One safe at a time, and only the box that the description names.
    /// </summary>
    public bool CanHandle(DragboxObjectModel box) => !Model.HasSafe && box.Description.Id == Model.Description.SafeDragObjectId;

    public void Put(DragboxObjectModel box)
    {
        Model.SetSafe(box.Description.Id);
        LocationModel.DragboxObjects.RemoveDragboxObject(box);
    }

    /// <summary>A safe that was put down stays.</summary>
    public DragboxObjectModel? Pickup() => null;

    private void OnBattleInited()
    {
        // Without a loot object the slot still works up to the open safe, but ResetEmptySafe then
        // never frees it.
        _safeLootObject = BattleController.LocationController.FindLootObject(Model.GetSaveLootObject());
        if (_safeLootObject is null)
            Stage.Log.Error("Put safe loot object near safe slot!", this);
        // Clears a safe that is already open and empty at the start, when no change of the loot
        // would come to trigger it.
        ResetEmptySafe();

        Listen(Model, nameof(Model.OnFinishCracking), OnFinishCracking);
        Listen(Model, nameof(Model.OnStartCracking), UpdateState);
        Listen(Model, nameof(Model.OnSafeChanged), UpdateState);
        Listen(BattleController.PlayerCharacter, nameof(GameCharacterController.OnHandleDragboxChange), UpdateState);
        Listen(_safeLootObject?.Loot, nameof(IInventories.InventoryChanged), OnLootChanged);
        // The events tell only of changes, so the first state is drawn here; this also starts the
        // countdown for a safe that is already being cracked.
        UpdateState();
    }

    private void UpdateState()
    {
        _safeOpenIcon?.SetVisible(Model.IsSafeOpen);
        _timer?.SetVisible(Model.IsSafeCracking);
        // The free place shows while the player carries any dragbox, not just a safe.
        _noSafe.SetActive(!Model.HasSafe && BattleController.PlayerCharacter.HasDragbox);
        _lockedSafe.SetActive(Model is { HasSafe: true, IsSafeOpen: false });
        _unlockVfx.SetActive(Model.IsSafeOpen);
        _safeLootObject?.SetSceneObjectActive(Model.IsSafeOpen);
        // True if there is no countdown or the last one is done, so repeated events never start a
        // second one beside it.
        if (Model.IsSafeCracking && _countdown is not { IsDone: false })
            _countdown = Run(CountDown());
    }

    private IEnumerator CountDown()
    {
        // The time is asked of the model on each pass, so late wake-ups don't add up. With 3
        // seconds left the text is set at about 3, 2 and 1; at zero or less the loop ends.
        while (Model.GetRemainingTime() is > 0 and var left)
        {
            _timer?.SetText(TextHelper.ParsTime(left, isShort: false));
            yield return Wait.Seconds(1);
        }

        Model.FinishCracking();
    }

    private void OnFinishCracking()
    {
        // If no such character is in the location nobody speaks, and the state is still redrawn.
        LocationModel.Characters.GetValues().FirstOrDefault(static character => character.AvatarView.UseControllerTag == "safecracker")
            ?.SpeechModel.Say(Model.Description.CrackingFinishedNpcSpeech);
        UpdateState();
    }

    private void OnLootChanged(IInventories loot)
    {
        Model.OnInventoriesChanged(loot);
        // Several changes share one wait. None is lost, since the loot is looked at only when the
        // wait ends.
        if (_reset is not { IsDone: false })
            _reset = Run(ResetWhenWindowsClose());
    }

    private IEnumerator ResetWhenWindowsClose()
    {
        // The safe stays while any dialog is open, checked ten times a second, so loot put back in
        // the meantime keeps it there.
        yield return Wait.FrameEnd;
        while (GameManager.DialogsManager.HasDialogs)
            yield return Wait.Seconds(0.1f);
        ResetEmptySafe();
    }

    private void ResetEmptySafe()
    {
        // A missing loot object or inventory gives null, which doesn't count as empty.
        if (Model.IsSafeOpen && _safeLootObject?.Loot?.IsEmpty() == true)
            Model.SetSafe(null);
    }
}
