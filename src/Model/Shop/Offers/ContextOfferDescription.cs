using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A pack that is offered at a telling moment. The pack has the offer's id, and so has its generator, if any.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
// Unused: "oats_offer" is for riders, and nobody rides.
[TypeKey<ContextOfferDescription>(
    "context_offer", "cold_offer", "heat_offer", "canyon_offer", "canyon_offer_loose", "stone_fall_offer", "enemy_base", "oats_offer",
    "stats_offer", "tar_offer", "invasion_failure", "wagon_offer", "pet_offer", "backpack_repair_durability_offer",
    "collection_shop_discount")]
public partial class ContextOfferDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public IReadOnlySet<string> Scenes { get; } = node.GetStringList("scenes").ToHashSet();
    public OfferGeneratorDescription? Generator { get; } = references.OfferGenerators.GetValueOrDefault(id);

    /// <summary>When the pack expires.</summary>
    public TimeJointDescription OfferTimer { get; } = new(node.GetNode("offer_timer"));

    // Two resources may hold the time before which no offer that shares them is shown. Delays are in seconds.
    public string ShowTimerResource { get; } = node.GetId<ResourceDescription>("show_timer_resource");
    public double ShowTimerDelay { get; } = node.GetDouble("show_timer_delay");
    public string SecondaryShowTimerResource { get; } = node.GetId<ResourceDescription>("secondary_show_timer_resource");
    public IReadOnlyList<double> SecondaryShowTimerDelayRange { get; } = node.GetDoubleList("secondary_show_timer_delay_range");

    // What makes the scene try to show it.
    public float ShowDelay { get; } = node.GetFloat("show_delay");
    public bool TriggerOnExitLocation { get; } = node.GetBool("trigger_on_exit_location");
    public bool TriggerOnEnterGlobalMap { get; } = node.GetBool("trigger_on_enter_global_map");
    public bool TriggerOnSwitchLevel { get; } = node.GetBool("trigger_on_switch_level");
    public bool TriggerOnOfferStatusChanged { get; } = node.GetBool("trigger_on_offer_status_changed");
    public bool TriggerWhenNothingOnScreenOnLoad { get; } = node.GetBool("trigger_when_nothing_on_screen_on_load");
    public ZoneTriggerDescription? ZoneTrigger { get; } = references.ZoneTriggerDescriptions.GetByKeyIfContains(node, "zone_trigger_id");

    public ContextOfferConditions Conditions { get; } = new(node, references);

    /// <summary>The stat that the offer is about; empty if none.</summary>
    public string StatId => Conditions.StatId;

    public bool MatchPayerQuantile(QuantileDescription quantile) => Conditions.MatchPayerQuantile(quantile);

    public bool MatchLevel(int level) => Conditions.MatchLevel(level);
}
