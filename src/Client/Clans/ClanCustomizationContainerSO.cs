using Murvel.Platform.Rendering;

namespace Murvel.Client.Clans;

/// <summary>The colours that clans choose from. A clan's icon stores places in these lists.</summary>
[Authored]
public sealed class ClanCustomizationContainerSO
{
    public List<Color> FlagColors { get; set; } = [];

    public List<Color> EmblemColors { get; set; } = [];
}
