using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Something that is counted over a sliding window: a sum, or a number of distinct keys.</summary>
public sealed class AnalyticCounterDescription : Description
{
    public AnalyticCounterDescription(string id, RawNode node, References references)
        : base(id)
    {
        BarSetDescription = references.BarSets[node.GetString("barset_id")];
        UniqueKeysBarSet = node.GetBool("unique_keys_barset");
        ControlledManually = node.GetBool("controlled_manually");
        EventValueWatchers = ControlledManually
            ? null
            : node.GetNode("event_value_watchers")
                .ToDescriptions((key, watcher) => new AnalyticEventValueWatcherDescription(key, watcher, references));
        node.Require(
            BarSetDescription is { BarCount: > 0, UpdateSequential: false }, "barset_id", "needs a bar set with bars that moves by time");
        node.Require(!UniqueKeysBarSet || !BarSetDescription.UseCompactSerialization, "barset_id", "a compact bar set can't count keys");
    }

    public TimePeriodBarSetDescription BarSetDescription { get; }

    /// <summary>Distinct keys are counted; such a counter needs a bar set of its own.</summary>
    public bool UniqueKeysBarSet { get; }

    /// <summary>Models add to it, and no analytics event does.</summary>
    public bool ControlledManually { get; }

    public Descriptions<AnalyticEventValueWatcherDescription>? EventValueWatchers { get; }
}
