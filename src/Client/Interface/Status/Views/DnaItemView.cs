using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The DNA of a species, as a good or a reward.</summary>
public sealed class DnaItemView : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image _rarityCover;

    public void Setup(PetCodexRecordDescription codexPet)
    {
        _icon.SetSprite(codexPet.PetSkin.GetIcon(isShiny: false));
        _rarityCover.SetSprite(codexPet.PetSkin.Ranks.DnaIcon);
    }
}
