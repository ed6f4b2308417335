/*
 * Leaves the location according to where the player stands relative to its exits. Update gathers
 * the exits in use range and the route segments of the leave border, and tries their portals
 * first: crossing a portal's plane from the front uses that exit at once. Otherwise a close,
 * usable exit feeds a timer, which interacts with it once the player has stayed for more than a
 * second. A crossing is found by comparing this tick with the contact stored at the last one.
 */
using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Leaves the location without the use button: by standing at an exit, or by walking through a portal.</summary>
public sealed class PlayerAutoExitFromLocationBehaviour(BattleController battle) : PlayerBehaviour(battle)
{
    /// <summary>Square metres.</summary>
    private const float DistanceForUseByTime = 3;

    /// <summary>Seconds.</summary>
    private const float TimeToUse = 1;

    /// <summary>Metres in front of a portal to which a player is put back who has to answer a question first.</summary>
    private const float StepBack = 0.5f;

    /// <summary>
    /// An exit without an entry yields the default with both flags false, so a player who first
    /// appears behind a portal hasn't crossed it.
    /// </summary>
    private readonly Dictionary<LocationRouteDecorController, AcrossPortalContact> _acrossPortalContacts = [];
    private readonly List<IUseTargetController> _queryUseTargets = [];
    private float _closestTimer;

    /// <summary>Set while a benchmark plays, which has to stay where it measures.</summary>
    public bool DisabledByBenchmark { get; set; }

    private PlayerController Controller => Battle.PlayerController;

    public override void Update(double dt)
    {
        if (DisabledByBenchmark || Battle.HasDialogs() || Player.Invasion.CheckProcessing() || PlayerModel.IsDead)
            return;

        _queryUseTargets.Clear();
        Controller.TargetDetection.GetUseTargetsInUseRange(_queryUseTargets);
        if (Battle.LocationController.LeaveBorder is { } border)
            _queryUseTargets.AddRange(border.RouteSegments);
        LocationRouteDecorController? stoodAt = null;
        foreach (var target in _queryUseTargets)
        {
            if (target is not LocationRouteDecorController { Route: not null } exit)
                continue;

            if (exit.HasAcrossPortal && UpdateAutoExitAcrossPortal(exit))
                return;
            if (exit.CheckUse() && Vector3.DistanceSquared(exit.GetOrigin().Position, PlayerModel.Position) <= DistanceForUseByTime)
                stoodAt = exit;
        }

        // With the setting off, the null also resets the timer; portals are handled above and
        // still work.
        UseByTime(Player.Description.AutoExitFromLocationBehaviourEnabled ? stoodAt : null);
    }

    private void UseByTime(LocationRouteDecorController? exit)
    {
        _closestTimer = exit is null ? 0 : _closestTimer + Battle.Stage.Time.Delta;
        if (exit is null || _closestTimer <= TimeToUse)
            return;

        _closestTimer = 0;
        Controller.Interact(exit);
    }

    /// <returns>Whether the player has gone through it.</returns>
    private bool UpdateAutoExitAcrossPortal(LocationRouteDecorController exit)
    {
        if (exit.AcrossPortal is not { } portal || Controller.UseBehaviors.CheckUseTargetBehaviourLockedByUseBehaviours(exit))
            return false;

        var offset = PlayerModel.Position - portal.Position;
        // Signed distance from the portal's plane: positive in front, zero or negative once the
        // player has reached or passed it.
        var ahead = Vector3.Dot(offset, portal.Forward);
        var inFace = MathF.Abs(Vector3.Dot(offset, portal.Up)) <= portal.Scale.Y / 2
            && MathF.Abs(Vector3.Dot(offset, portal.Right)) <= portal.Scale.X / 2;
        var last = _acrossPortalContacts.GetValueOrDefault(exit);
        var hasCrossed = ahead <= 0 && last.LastInFace && inFace;
        // Once crossed, the contact lasts until ahead is positive again, so the use is tried on
        // later ticks too. Going from 0.3 to -0.1 within the face sets hasCrossed; at -0.2 on the
        // next tick only isInPortal holds, and notify is false.
        var isInPortal = hasCrossed || (ahead <= 0 && last.PlayerInPortal);
        _acrossPortalContacts[exit] = new AcrossPortalContact(LastInFace: ahead > 0 && inFace, isInPortal);
        if (!isInPortal)
            return false;

        // Adding StepBack - ahead cancels the depth: at -0.2 the player moves 0.7 along Forward
        // and ends 0.5 in front, which ends the contact.
        if (!Controller.UseBehaviors.UseLocationRouteBehavior.UseDirectly(exit, notify: hasCrossed) && Manager.DialogsManager.HasDialogs)
            PlayerModel.SetPosition(PlayerModel.Position + portal.Forward * (StepBack - ahead));
        return true;
    }

    private readonly record struct AcrossPortalContact(bool LastInFace, bool PlayerInPortal);
}
