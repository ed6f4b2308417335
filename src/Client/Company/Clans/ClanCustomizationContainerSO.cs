using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>The colours that clans choose from. A clan's icon stores places in these lists.</summary>
[Authored]
public sealed class ClanCustomizationContainerSO
{
    public List<Color> FlagColors { get; set; } = [];

    public List<Color> EmblemColors { get; set; } = [];
}
