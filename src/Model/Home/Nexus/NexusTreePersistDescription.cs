/*
 * Describes one bonus, whose type decides which fields count. NexusTreeModel compares the type
 * with the constants here: a build limit takes its numbers from BuildingDescription, a build area
 * from BuilderAllowance, and the other types from Value. StatusEffect is filled in by
 * CacheDependencies, since the constructor gets no references to look it up in.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A lasting bonus of a nexus level. Its type says what it grants.</summary>
public sealed class NexusTreePersistDescription(string id, RawNode node) : TypedDescription(id, node)
{
    /// <summary>
    /// These strings must match the types written in the data; NexusTreeModel ignores a type that
    /// equals none of them.
    /// </summary>
    public const string BuildLimit = "build_limit";
    public const string Regeneration = "regeneration";
    public const string AfkPeriod = "afk_period";
    public const string CellsCount = "cells_count";
    public const string LevelCapacity = "level_capacity";
    public const string CatchPower = "catch_power";
    public const string BuildArea = "build_area";

    private readonly string _statusEffectId = node.GetString("status_effect_id");

    public float Value { get; } = node.GetFloat("value");

    /// <summary>Seconds in which a regeneration restores <see cref="Value"/>.</summary>
    public float Period { get; } = node.GetFloat("period");

    public string Icon { get; } = node.GetAddress("icon");

    /// <summary>The term of a format text.</summary>
    public string Description { get; } = node.GetTerm("description");

    public bool HideFromTooltip { get; } = node.GetBool("hide_from_tooltip");

    public int FxWaitTime { get; } = node.GetInt("fx_wait_time");

    public bool FxPlayLevelUp { get; } = node.GetBool("fx_play_level_up");

    public bool FxPlayZoneSpawner { get; } = node.GetBool("fx_play_zone_spawner");

    public string FxPlayButton { get; } = node.GetString("fx_play_button");

    public bool FxShowDialogLabels { get; } = node.GetBool("fx_show_dialog_labels");

    /// <summary>
    /// Null when the node has no building entry; NexusTreeModel then sets no limit for a build
    /// limit.
    /// </summary>
    public NexusTreeBuildingDescription? BuildingDescription { get; } =
        node.ContainsKey("building") ? new(node.GetNode("building")) : null;

    public BuilderAllowanceDescription? BuilderAllowance { get; } = BuilderAllowanceDescription.ReadFrom(node);

    /// <summary>
    /// Null until CacheDependencies has run, and afterwards too if the bonus names no status
    /// effect.
    /// </summary>
    public StatusEffectTypeDescription? StatusEffect { get; private set; }

    public void CacheDependencies(References references)
    {
        if (_statusEffectId.Length > 0)
            StatusEffect = references.StatusEffectTypes[_statusEffectId];
    }
}
