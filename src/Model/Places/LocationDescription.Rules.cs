using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <content>What may be done in the location.</content>
public sealed partial class LocationDescription
{
    /// <summary>The location keeps its state when the player leaves.</summary>
    public bool Serializable { get; private set; }

    /// <summary>Seconds after its generation from which a kept location is made anew on entering; 0 for never.</summary>
    public int SerializableResetCooldown { get; private set; }

    public bool BuilderEnabled { get; private set; }

    public bool IsLocationDecorVisibilityEnabled => BuilderEnabled;

    /// <summary>Building is limited to the zones that the nexus has opened.</summary>
    public bool UseBuilderAllowance { get; private set; }

    public bool IsClanBase { get; private set; }

    public string CustomBuilderTag { get; private set; } = "";

    public bool HasRemoteWorkbenches { get; private set; }

    public bool IsChatEnabled { get; private set; }

    public bool NoPetsAllowed { get; private set; }

    public bool IsMultiplayer { get; private set; }

    public bool PersonalOfferSuppressed { get; private set; }

    public bool DisableAutoUse { get; private set; }

    /// <summary>The id of a weapon that everyone here must use, or nothing.</summary>
    public string PlayerWeaponOverride { get; private set; } = "";

    /// <summary>Cold below 0, hot above.</summary>
    public float TemperatureLevel { get; private set; }

    /// <summary>When a kept location is entered again.</summary>
    public bool RemoveDeadCharacters { get; private set; }

    /// <inheritdoc cref="RemoveDeadCharacters"/>
    public bool RemoveLeavingCharacters { get; private set; }

    private void ReadRules(RawNode node)
    {
        Serializable = node.GetBool("serializable");
        SerializableResetCooldown = node.GetInt("serializable_reset_cooldown");
        BuilderEnabled = node.GetBool("builder_enabled");
        UseBuilderAllowance = node.GetBool("use_builder_allowance");
        IsClanBase = node.GetBool("is_clan_base");
        CustomBuilderTag = node.GetString("custom_builder_tag");
        HasRemoteWorkbenches = node.GetBool("has_remote_workbenches");
        IsChatEnabled = node.GetBool("is_chat_enabled");
        NoPetsAllowed = node.GetBool("no_pets_allowed");
        IsMultiplayer = node.GetBool("multiplayer");
        PersonalOfferSuppressed = node.GetBool("personal_offer_suppressed");
        DisableAutoUse = node.GetBool("disable_auto_use");
        PlayerWeaponOverride = node.GetId<WeaponDescription>("player_weapon_override");
        TemperatureLevel = node.GetFloat("temperature_level");
        RemoveDeadCharacters = node.GetBool("remove_dead_characters");
        RemoveLeavingCharacters = node.GetBool("remove_leaving_characters");
    }
}
