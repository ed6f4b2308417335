using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A pet that was just received, as a cell with its tooltip.</summary>
public sealed class PetCellView : HudPart, ITooltipInfoProvider
{
    [Authored] private Image _image;
    [Authored] private CellCommonController _cellCommonController;

    private PetModel? _petModel;

    public void Show(PetModel pet)
    {
        _petModel = pet;
        _image.SetSprite(pet.SkinDescription.GetIcon(pet.CharacterModel.Customization is { IsShiny: true } or { IsPremium: true }));
        _cellCommonController.Setup(pet.CharacterModel.AvatarView.Rarity);
    }

    public ITooltipModel? GetTooltipModel() =>
        _petModel?.PetPresetId is { } presetId ? PetShopTooltipModelBuilder.Build(World, presetId, _petModel.Gender) : null;

    protected override void OnDispose() => _petModel = null;
}
