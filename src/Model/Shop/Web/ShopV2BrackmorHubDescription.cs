/*
 * Reads the web shop's conditions and combines the off switch, the social and the country into one
 * answer. The player level is only exposed and plays no part in it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Who may be offered the web shop beside the platform's store.</summary>
public sealed class ShopV2BrackmorHubDescription(RawNode node)
{
    private readonly bool _disableMultistore = node.GetBool("disable_multistore");

    /// <summary>
    /// Unlike the country list, an empty one admits nobody. Both sets match case-sensitively.
    /// </summary>
    public IReadOnlySet<string> EnabledSocials { get; } = node.GetStringList("enabled_socials").ToHashSet();

    /// <summary>Empty for all.</summary>
    public IReadOnlySet<string> EnabledCountryCodes { get; } = node.GetStringList("enabled_country_codes").ToHashSet();

    public int PlayerLevelToShowShopTab { get; } = node.GetInt("player_level_to_show_shop_tab");

    public bool IsMultistoreAvailable(string social, string? countryCode) =>
        !_disableMultistore && EnabledSocials.Contains(social)
            && (EnabledCountryCodes.Count == 0 || EnabledCountryCodes.Contains(countryCode ?? ""));
}
