using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Gives several images the colour of a rarity.</summary>
public sealed class BackRaritySpriteListController : BackRaritySpriteControllerBase
{
    [Authored] private Image[] _raritySpriteList;

    protected override IReadOnlyList<Graphic> Targets => _raritySpriteList;
}
