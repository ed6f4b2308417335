namespace Murvel.Model.Characters;

/// <summary>The experiments that this user takes part in; none until signed in.</summary>
public sealed class BuiltinExperiments
{
    public bool AdaptiveMovement { get; private set; }

    public bool NoAdaptiveMovement { get; private set; }

    public bool HoveringMovement { get; private set; }

    /// <summary>Targets are chosen by the experimenters' function.</summary>
    public bool SelectionWeightFunction { get; private set; }

    /// <summary>No other pocket pet takes the place of one that can't be spawned.</summary>
    public bool NoForceSpawnPet { get; private set; }

    /// <summary>Equipment tooltips compare the current durability, not the maximum.</summary>
    public bool DurabilityTooltipStatRelation { get; private set; }

    /// <summary>Only pointers guide to the pinned task.</summary>
    public bool BattlePinFollowOnlyPointer { get; private set; }

    public bool NoUselessInventoryWarningPanelByDesign { get; private set; }

    /// <summary>The views of resource objects are cached across scenes.</summary>
    public bool CrossBattleResourceCache { get; private set; }

    public void Setup(ExperimentsDescription description, string uid)
    {
        AdaptiveMovement = description.CheckUser("adaptive_movement", uid);
        NoAdaptiveMovement = description.CheckUser("no_adaptive_movement", uid);
        HoveringMovement = description.CheckUser("hovering_movement", uid);
        SelectionWeightFunction = description.CheckUser("selection_weight_function", uid);
        NoForceSpawnPet = description.CheckUser("no_force_spawn_pet", uid);
        DurabilityTooltipStatRelation = description.CheckUser("durability_tooltip_stat_relation", uid);
        BattlePinFollowOnlyPointer = description.CheckUser("battle_pin_follow_only_pointer", uid);
        NoUselessInventoryWarningPanelByDesign = description.CheckUser("no_useless_inventory_warning_panel_by_design", uid);
        CrossBattleResourceCache = description.CheckUser("cross_battle_resource_cache", uid);
    }
}
