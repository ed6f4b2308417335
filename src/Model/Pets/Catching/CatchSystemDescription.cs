using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The tuning of catch chances and of the animation that shows them.</summary>
public sealed class CatchSystemDescription(RawNode node, References references)
{
    /// <summary>The most levels of advantage that count for the player.</summary>
    public float PlayerGreaterMurvelLevelDiffCap { get; } = node.GetFloat("player_greater_murvel_level_diff_cap");

    /// <summary>A target this many levels above the player can't be caught.</summary>
    public float MurvelGreaterPlayerLevelDiffCap { get; } = node.GetFloat("murvel_greater_player_level_diff_cap");

    /// <summary>Percent gained per level above the target.</summary>
    public float PlayerGreaterMurvelIncreasePlayerPower { get; } = node.GetFloat("player_greater_murvel_increase_player_power");

    /// <summary>Percent lost per level below the target.</summary>
    public float MurvelGreaterPlayerDecreasePlayerPower { get; } = node.GetFloat("murvel_greater_player_decrease_player_power");

    /// <summary>How likely a displayed step is to go up.</summary>
    public float VolumeUpCatchStepChance { get; } = node.GetFloat("volume_up_catch_step_chance");

    public float CatchStepDuration { get; } = node.GetFloat("catch_step_duration");
    public float CatchErrorDuration { get; } = node.GetFloat("catch_error_duration");
    public float MaxCatchChanceClamp { get; } = node.GetFloat("max_catch_chance_clamp");

    /// <summary>The factor for a species that the player has never caught.</summary>
    public float UnexploredCatchChanceModifier { get; } = node.GetFloat("unexplored_catch_chance_modifier");

    public ResourceObjectDescription? DropResourceObject { get; } =
        references.ResourceObjects.GetOptional(node.TryGetNode("drop"), "resource_object_id");

    public SoundsCatchSystemDescription? Sounds { get; } = node.ContainsKey("sounds") ? new(node.GetNode("sounds")) : null;
    public RandomDescription Random { get; } = references.Randoms[node.GetString("random_id")];

    /// <summary>The most extra rolls that a target's earlier escapes earn.</summary>
    public int TriesRerollMax { get; } = node.GetInt("tries_reroll_max");
}

/// <summary>The ids of the sounds of the catch animation.</summary>
public sealed class SoundsCatchSystemDescription(RawNode node)
{
    public string VolumeUpCatchChance { get; } = node.GetId<AudioView>("volume_up_catch_chance");
    public string VolumeDownCatchChance { get; } = node.GetId<AudioView>("volume_down_catch_chance");
    public string PetCatchFailed { get; } = node.GetId<AudioView>("pet_catch_failed");
}
