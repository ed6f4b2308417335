using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Gives several texts the colour of a rarity.</summary>
public sealed class BackRarityTextListController : BackRaritySpriteControllerBase
{
    [Authored] private Text[] _rarityTextList;

    protected override IReadOnlyList<Graphic> Targets => _rarityTextList;
}
