using System.Globalization;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The design record "player": the rules that hold for every player.</summary>
public sealed class PlayerDescription(RawNode node, References references)
{
    public const string AvatarId = "player";

    private readonly string _murvelHubDomain = node.GetString("murvel_hub_domain");
    private readonly string _murvelHubLinkFormat = node.GetString("murvel_hub_link_format");

    /// <summary>Awarded once, to a new player.</summary>
    public IReward CreationReward { get; } = node.GetRule<IReward>("creation_reward", references);

    public NexusTreeLevelDescription InitialNexusTree { get; } = references.NexusTree.Levels[node.GetString("initial_nexus_tree_id")];

    /// <summary>The kinds of pets that a new player's codex has unlocked.</summary>
    public IReadOnlyList<PetCodexRecordDescription> InitialCodexPets { get; } =
        node.GetStringList("initial_codex_pet_ids").ConvertAll(references.CodexRecords.Get<PetCodexRecordDescription>);

    public IReadOnlyList<string> AfterDeadPhrases { get; } = node.GetTerms("after_dead_phrases");

    public CoinDefinitionDescription EnergyRefillPrice { get; } = references.CoinDefinitions[node.GetString("energy_refill_price")];

    public DonutTimeCoinDefinitionDescription SkipBuildingUpgradeTimePrice { get; } =
        (DonutTimeCoinDefinitionDescription)references.CoinDefinitions[node.GetString("skip_building_upgrade_time_price")];

    public bool IsDrunkEnabled { get; } = node.GetBool("is_drunk_enabled");

    public int DrunkStartsWithRemainingTime { get; } = node.GetInt("drunk_starts_with_remaining_time");

    /// <summary>The game may upload a save while it is being closed.</summary>
    public bool SyncSaveEnabled { get; } = node.GetBool("sync_save_enabled");

    public DemandingSaveDescription DemandingSave { get; } = new(node.GetNode("demanding_save"));

    public ExperimentsDescription Experiments { get; } = new(node.GetNode("experiments"));

    public EnemyTargetSelectionDescription EnemyTargetSelection { get; } = new(node.GetNode("enemy_target_selection"), references);

    public CombatStateClassifierDescription CombatStateClassifier { get; } = new(node.GetNode("combat_state_classifier"));

    public bool DisableStealthInAgro { get; } = node.GetBool("disable_stealth_in_agro");

    /// <summary>Metres.</summary>
    public float DisableStealthInAgroRadius { get; } = node.GetFloat("disable_stealth_in_agro_radius");

    /// <summary>Metres within which usable objects are looked for.</summary>
    public float UseTargetDetectionRadius { get; } = node.GetFloat("use_target_detection_radius");

    public bool AcrossPortal { get; } = node.GetBool("across_portal");

    /// <summary>Seconds.</summary>
    public float InvincibilityDurationAfterTeleport { get; } = node.GetFloat("invincibility_duration_after_teleport");

    public AdaptiveMovementDescription AdaptiveMovement { get; } = new(node.GetNode("adaptive_movement"), references);

    public PlayerLevelsDescription Levels { get; } = references.PlayerLevels;

    /// <summary>The player is guided towards the pinned task.</summary>
    public bool PinnedTaskBehaviourEnabled { get; } = node.GetBool("pinned_task_behaviour_enabled");

    /// <summary>The guidance for a task that names none.</summary>
    public PinnedTaskBehaviourDescription? DefaultPinnedTaskBehaviour { get; } =
        (PinnedTaskBehaviourDescription?)references.Behaviours.GetOptional(node.TryGetNode("default_pinned_task_behaviour"), "behaviour_id");

    public bool AutoExitFromLocationBehaviourEnabled { get; } = node.GetBool("auto_exit_from_location_behaviour_enabled");

    public static bool IsPlayer(string? avatarId) => avatarId == AvatarId;

    /// <summary>The game has a web site with a page for each player.</summary>
    public bool HasMurvelHub => _murvelHubDomain.Length > 0;

    /// <summary>The address of the player's page on the game's web site. Both arguments are escaped as query values.</summary>
    public string GetMurvelHubLink(string? userId, string? redirectPath)
    {
        var link = _murvelHubLinkFormat;
        try
        {
            link = string.Format(CultureInfo.InvariantCulture, link, string.IsNullOrEmpty(userId) ? "0" : Uri.EscapeDataString(userId));
        }
        catch (FormatException e)
        {
            GameLog.Error($"string.Format error for \"{link}\" {e.Message}");
        }

        if (redirectPath is ['/', ..])
            link += "&redirect_path=" + Uri.EscapeDataString(redirectPath).Replace("%2F", "/", StringComparison.Ordinal);
        return $"{_murvelHubDomain}/{link}";
    }
}
