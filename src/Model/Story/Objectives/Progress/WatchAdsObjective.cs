/*
 * Counts the adverts shown to the player. The counter it creates listens to one event of the bus
 * and adds one for each time it is raised, without looking at the result that comes with it, so no
 * shown advert is filtered out.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Watch rewarded adverts, however they end.</summary>
// Unused: nobody is sent to watch adverts.
[TypeKey<Objective>("watch_ads")]
public sealed class WatchAdsObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(WatchAdsObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnAdsManagerCompleteShow += OnShown;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnAdsManagerCompleteShow -= OnShown;

        private void OnShown(AdShowResult result) => AddProgressAmount(1);
    }
}
