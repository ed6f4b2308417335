using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Support;

/// <summary>The player has brought more than half of what a building needs, and then nothing for a while.</summary>
public sealed class CompletionCollectionNotification(string id, GameManager manager, string titleKey, string textKey)
    : BuildingNotification(id, manager, titleKey, textKey)
{
    private const double HalfDone = 0.5;

    private static readonly double Patience = TimeSpan.FromDays(3).TotalSeconds;

    public override string GetText() => Format(Player.Name, BuildingName);

    protected override double? GetTimeLeft(BuildingModel building) =>
        building.Collection is { IsCompleted: false } collection && collection.GetPercentToComplete() > HalfDone
        && collection.LastAddedStackToCollectionTs + Patience - Now is var time && time > 0 ? time : null;
}
