/*
 * Draws a pet's icon, name and rarity and keeps its tooltip model for later. The two public Show
 * methods accept an owned pet or a preset, and both reduce it to skin, shininess and tooltip for
 * the private one. Init must come before showing a preset, whose tooltip needs the running world.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A large picture of a pet with its name; its details are in its tooltip.</summary>
public sealed class ShopV2PetPortrait : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private CellRarityController _rarity;

    private GameManager _manager = null!;
    private ITooltipModel? _details;

    public void Init(GameManager manager) => _manager = manager;

    public void Show(PetModel pet) =>
        Show(pet.SkinDescription, pet.CharacterModel.Customization.IsShiny, new PetTooltipModel(pet));

    /// <summary>
    /// A preset holds shininess as a number: 0 gives the plain icon, anything above it the shiny
    /// one.
    /// </summary>
    public void Show(PetPresetDescription preset) =>
        Show(preset.PetSkin, preset.Shiny > 0, PetShopTooltipModelBuilder.Build(_manager.RunningWorld, preset, fromShop: true));

    /// <summary>
    /// Null until a pet has been shown.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _details;

    private void Show(PetSkinDescription skin, bool isShiny, ITooltipModel details)
    {
        _details = details;
        _icon.SetSprite(skin.GetIcon(isShiny));
        _name.SetTerm(skin.SkinName);
        _rarity.Setup(skin.GetAvatarView().Rarity);
    }
}
