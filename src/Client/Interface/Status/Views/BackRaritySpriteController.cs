using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Gives the picture beside it the colour of a rarity.</summary>
public sealed class BackRaritySpriteController : BackRaritySpriteControllerBase
{
    [Authored] private Image _image;

    protected override IReadOnlyList<Graphic> Targets => [_image];
}
