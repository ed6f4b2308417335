/*
 * Times a reminder for the arrival of a walk over the global map and puts the name of the
 * movement's location into its text.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;

namespace Murvel.Client.Support;

/// <summary>A long walk over the map ends.</summary>
public sealed class MapWalkNotification(string id, GameManager manager, string titleKey, string textKey)
    : Notification(id, manager, titleKey, textKey)
{
    private static readonly TimeSpan LongWalk = TimeSpan.FromMinutes(20);

    private GlobalMapMovement Movement => Manager.World!.GlobalMapMovement;

    public override string GetText() => Format(Movement.GlobalMapLocationDescription.Name.ToLocalized());

    public override TimeSpan GetDelay() => TimeSpan.FromSeconds(Movement.RoadModel.GetArrivalTs() - Now);

    /// <summary>
    /// What is left of the walk counts, not its whole length: with 15 minutes to go, a 30-minute
    /// walk no longer passes.
    /// </summary>
    protected override bool OnCheck() => Movement.IsWalking && GetDelay() >= LongWalk;
}
