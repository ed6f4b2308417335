/*
 * Connects what happens in a battle with the offers meant for its scene. OnPopulated builds one
 * logic object per offer; the event methods pass deaths, failed gathering and the like to them,
 * and the Show methods look for an offer that suits an occasion. Offers can also come up without
 * such a call, after a status change or when the screen is free. Attempts to show one go through
 * TryShowOffer, which refuses while the player is dead or has a living target. Dispose ends the
 * subscriptions and empties the list, so later events reach no logic.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Shop;

/// <summary>
/// Tells the offers of a location what happens there, and shows at most one for each occasion. None is shown during a fight.
/// </summary>
public sealed class BattleContextOffersController : IBattlePart, IWhenNothingOnScreenOnRequestReceiver
{
    private readonly Subscriptions _subscriptions = new();
    private readonly GameManager _manager;
    private readonly BattleController _battle;
    private readonly ContextOffersSystem _system;
    private readonly List<ContextOfferController> _offerLogics = [];
    /// <summary>
    /// Delayed calls can outlive the battle's parts, so the deferred registration and TryShowOffer
    /// read this before they act.
    /// </summary>
    private bool _isDisposed;

    public BattleContextOffersController(BattleController battle) =>
        (_manager, _battle, _system) = (battle.Manager, battle, battle.Player.ContextOffersSystem);

    public bool EndsBeforeCharacters => true;

    public void OnPopulated()
    {
        var environment = new ContextOfferEnvironment(_manager, _battle.World, _battle.Location);
        // Only offers whose description lists this battle's scene get a logic object. The order of
        // the models stays, and ShowFirst tries them in that order.
        _offerLogics.AddRange(
            _system.Models.Values.Where(offer => offer.Description.Scenes.Contains(_battle.World.References.GameScene.Battle.Id))
                .Select(offer => FactoryManager.Build<ContextOfferController>(offer.Description.Type, offer, environment)));
        foreach (var logic in _offerLogics)
        {
            // Init runs before the handler is attached, so a status change raised inside Init
            // starts no attempt here.
            logic.Init();
            logic.OnOfferStatusChanged += OnOfferStatusChanged;
        }

        // The system names the pack and where the offer came from; opening the window is done
        // here.
        _subscriptions.Add(
            _system, nameof(_system.OnOfferShow), (ShopV2PackModel pack, string via, string subVia) => _manager.ShowPack(pack, via, subVia));
        _subscriptions.Add(
            _manager.DialogsManager.FullscreenDialogHost, nameof(FullscreenDialogHost.OnBeforeHideLastFullscreenDialog), OnLastDialogClosed);
    }

    public void Dispose()
    {
        _isDisposed = true;
        _system.ClearWhenNothingOnScreenHandlers();
        _subscriptions.End();
        _offerLogics.ForEach(static logic => logic.Dispose());
        _offerLogics.Clear();
    }

    public void OnFrame() => _system.OnUpdate();

    public void AfterLoadingScreenVanishes()
    {
        _offerLogics.ForEach(static logic => logic.AfterLoadingScreenVanishes());
        // The battle may be over when the second has passed. Dispose has cleared the handlers by
        // then, so registering afterwards would leave a finished battle in the system.
        _manager.DeferredCall(1, () =>
        {
            if (!_isDisposed)
                _system.RegisterCallWhenNothingOnScreen(this);
        });
    }

    public void WhenNothingOnScreenOnRequest()
    {
        // A death closes all windows, but the screen isn't free. What it has matched is kept for the scene in which the player wakes.
        if (_battle.Player.Character.IsDead)
            return;
        // The logics hear of the free screen before an offer is sought, so one that becomes
        // available through this very call can be shown at once.
        _offerLogics.ForEach(static logic => logic.WhenNothingOnScreenOnLoad());
        ShowFirst(static offer => offer.TriggerWhenNothingOnScreenOnLoad);
    }

    public void OnPlayerDeath(DeathReason reason) => _offerLogics.ForEach(logic => logic.PlayerDeath(reason));

    public void GatherFailed(string resourceId) => _offerLogics.ForEach(logic => logic.GatherFailed(resourceId));

    public void UseStructureFailed(string toolId, string buildingId) =>
        _offerLogics.ForEach(logic => logic.StructureUseFailed(toolId, buildingId));

    public void BuildingDestroyed(BuildingModel building) => _offerLogics.ForEach(logic => logic.BuildingDestroyed(building));

    /// <summary>
    /// True if an offer was shown, false if none suited or all that did were refused.
    /// </summary>
    public bool ShowOfferOnSwitchLevel() => ShowFirst(static offer => offer.TriggerOnSwitchLevel);

    public void OnLocationLeave() => _offerLogics.ForEach(static logic => logic.LocationLeave());

    public bool ShowOfferOnLocationLeave() => ShowFirst(static offer => offer.TriggerOnExitLocation);

    public void ShowOfferOnZoneTrigger(ZoneTriggerDescription zone) => ShowFirst(offer => offer.ZoneTrigger == zone);

    /// <summary>
    /// Exists stops at the first offer that both suits the occasion and is shown, which keeps it to
    /// one. A refused offer doesn't end the search: if the first of three suitable ones is refused
    /// and the second is shown, the third isn't tried.
    /// </summary>
    private bool ShowFirst(Func<ContextOfferDescription, bool> isItsOccasion) =>
        _offerLogics.Exists(logic => isItsOccasion(logic.Model.Description) && TryShowOffer(logic));

    private bool TryShowOffer(ContextOfferController logic)
    {
        if (_isDisposed || !logic.IsAvailable())
            return false;

        GameLog.Info($"try show offer:{logic.Model.Description.Id}");
        // The system is asked last, so during a fight or after a death it doesn't hear of the
        // attempt. Its cooldown applies, as ignoreCooldownTime is false.
        return !_battle.Player.Character.IsDead && !_battle.PlayerController.TargetDetection.EnemyTarget.Alive()
            && _system.TryShowOffer(logic.Model, _battle.Location.Id, ignoreCooldownTime: false);
    }

    private void OnOfferStatusChanged(ContextOfferController logic)
    {
        var offer = logic.Model;
        // Goes on only if the description asks for an attempt on status changes or the offer's
        // trigger is delayed, and in either case only if the offer is available now.
        if (!(offer.Description.TriggerOnOfferStatusChanged || offer.IsTriggerDelayed) || !logic.IsAvailable())
            return;

        GameLog.Info($"offer {offer.Description.Id} status changed, is available:True, try to show it with delay:{offer.Description.ShowDelay}");
        _battle.Run(ShowLater(logic));
    }

    /// <summary>Ends with the scene, so that a long delay doesn't keep it in memory.</summary>
    private IEnumerator ShowLater(ContextOfferController logic)
    {
        yield return Wait.Seconds(logic.Model.Description.ShowDelay);
        // Checks everything again, because during the delay the offer may have become unavailable
        // or a fight may have begun. Each status change that qualifies starts its own wait, so two
        // changes lead to two attempts.
        TryShowOffer(logic);
    }

    private void OnLastDialogClosed(DialogContext? context)
    {
        // A dialog that closes without a context is passed over, so the logics can rely on getting
        // one.
        if (context is not null)
            _offerLogics.ForEach(logic => logic.LastDialogClosed(context));
    }
}
