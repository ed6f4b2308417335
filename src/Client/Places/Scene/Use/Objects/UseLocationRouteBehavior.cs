/*
 * Takes the player through an exit, on a press by way of Action or from other code by way of
 * UseDirectly. A chain of checks comes first, and those that need the player's consent open a
 * dialog whose callback calls UseDirectly again from the start. Consent must therefore remove its
 * own obstacle, or the same dialog would come back. A route to a clan assault base also waits for
 * the answer of the ClanPvPManager, while others go straight to Leave.
 */
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Leaves the location by an exit, once nothing speaks against it any more.</summary>
[TypeKey<UseBehaviorBase>("route")]
public sealed class UseLocationRouteBehavior(BattleController battle) : UseBehaviorBase<LocationRouteDecorController>(battle)
{
    public override string GetVerb(IUseTargetController target) => "ui_hud_go";


    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    public override bool IsBehaviorLockedByInvasionPreparation => true;

    /// <param name="exit">The player stands at it.</param>
    /// <param name="notify">Whether to say why it is closed.</param>
    /// <returns>Whether the journey has begun.</returns>
    public bool UseDirectly(LocationRouteDecorController exit, bool notify)
    {
        // Runs left to right and stops at the first obstacle, so the order matters: a closed route
        // is refused before any offer or dialog is shown, and the offer on leaving comes last,
        // when nothing else holds the player back.
        if (exit.Route is not { } route || BlockByClosedState(route, notify)
            || Battle.ContextOffersController?.ShowOfferOnSwitchLevel() == true || BlockByFailingQuests(exit, notify)
            || BlockByPetsNotAllowed(exit, route, notify) || Battle.ShowOfferOnLocationLeave())
            return false;

        if (!Player.ClanPvP.IsAssaultBase(route.Location.Id))
            return Leave(route);
        if (BlockByRaid(route, notify))
            return false;
        // Only asks to enter: true is returned at once, while EnterRaid or the refusal follows in
        // a callback.
        Manager.ClanPvPManager.EnterAssault(route.Location.Id, () => EnterRaid(route), () => Notify(Raids.GoToDialogAttackInProgress.ToLocalized()));
        return true;
    }

    protected override void Action(LocationRouteDecorController target) => UseDirectly(target, notify: true);

    private ClanPvPAssaultDescription Raids => World.References.ClanPvPDescription.Assault;

    private bool Leave(NavigationMapRouteDescription route)
    {
        // The reward is given on departure, so every check has to be done before Leave is called.
        route.Reward?.Award(Player, World);
        Player.NavigationMap.SetTeleportationMode(mode: false, action: false);
        Player.NavigationMap.StartPlayerTeleportation(route);
        return true;
    }

    /// <summary>
    /// Takes the route from the request, and gives the assault up again if the player can no longer
    /// travel.
    /// </summary>
    private void EnterRaid(NavigationMapRouteDescription route)
    {
        // The player may have gone elsewhere, or died, before the answer came.
        if (Battle.IsPlaying && !Player.Character.IsDead)
            Leave(route);
        else
            Manager.ClanPvPManager.FinishMyAssault();
    }

    private bool BlockByRaid(NavigationMapRouteDescription route, bool notify)
    {
        // States without a case of their own share the message about an attack in progress. With
        // notify off the result is the same, only silent.
        var state = Player.ClanPvP.CheckEnterAssault(route.Location.Id);
        if (notify && state != CheckEnterAssaultState.Ok)
        {
            Notify((state switch
            {
                CheckEnterAssaultState.NewMember => Raids.GoToDialogNewMember,
                CheckEnterAssaultState.AlreadyAttacked => Raids.GoToDialogAlreadyAttacked,
                _ => Raids.GoToDialogAttackInProgress,
            }).ToLocalized());
        }

        return state != CheckEnterAssaultState.Ok;
    }

    private bool BlockByClosedState(NavigationMapRouteDescription route, bool notify)
    {
        var closed = route.GetClosedInfo(World);
        if (notify && closed.IsClosedByRequirement)
            Notify(route.ClosedNotification.ToLocalized());
        // The var pattern matches anything and merely names the target location for the message,
        // which shows its level.
        if (notify && closed.IsClosedByLocationLevel && route.GetTargetLocation() is var target)
            Notify(target.ClosedNotification.ToLocalized(target.Level));
        // Rests on IsOpened alone; the two reasons above only choose what is said.
        return !closed.IsOpened;
    }

    private bool BlockByFailingQuests(LocationRouteDecorController exit, bool notify)
    {
        // These quests would fail if the player left the current location, so leaving needs
        // consent.
        var failing = World.QuestSystem.GetFailIfLevelChangeQuests(Battle.Location.Description.Id);
        if (failing.Count == 0)
            return false;

        Dialogs.Get<ApproveLeaveLocationDialog>()?.Show(failing[0].Description.Header, () =>
        {
            // The dialog names only the first quest, but consent cancels them all: with three in
            // the list, all three go. The repeated UseDirectly then no longer finds them.
            failing.ForEach(static quest => quest.Cancel(expire: false));
            UseDirectly(exit, notify);
        });
        return true;
    }

    private bool BlockByPetsNotAllowed(LocationRouteDecorController exit, NavigationMapRouteDescription route, bool notify)
    {
        var pets = Player.Pets.Pets;
        // No obstacle if the player has agreed at this exit before, has no pet out, or may take it
        // along.
        if (exit.IsNoPetsAllowedApproved || pets.SpawnedPet is null
            || pets.CanTakePetToLocation(route.Location.Id, route.GetTargetLocation().Id))
            return false;

        ShowMessage("system_requirements_dialog_title", "pet_requirement_fail_text", _ =>
        {
            // Remembered on the exit before the new attempt, which would otherwise stop here
            // again.
            exit.SetNoPetsAllowedApproved();
            UseDirectly(exit, notify);
        });
        return true;
    }
}
