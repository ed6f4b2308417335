/*
 * Wires the authored parts of one pet cell into the status widget that fills them. The view has no
 * logic of its own: a part shows something only if the chain in CreateWidget hands it over, so a
 * new part needs both a field and a call there.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>A pocket pet, as one of those on whom an item can be used.</summary>
public sealed class UsePocketPetItemView : PetListCell
{
    [Authored] private Image _icon;
    [Authored] private Image _elementIcon;
    [Authored] private Image _healthIndicator;
    [Authored] private Image _healthRegenIndicator;
    [Authored] private SceneObject _currentPetCheckMark;
    [Authored] private PetHungerStatController _hungerBar;
    [Authored] private Text _nameLabel;
    [Authored] private Text _levelLabel;

    /// <summary>
    /// The icon is handed over twice, to the health indicator and as the pet's icon, so both work
    /// on the same image.
    /// </summary>
    protected override StatusWidget CreateWidget() => new StatusWidget(Manager, "inventory_panel", 8)
        .AddPetHungerBar(_hungerBar)
        .AddPetName(_nameLabel)
        .AddPetLevel(_levelLabel)
        .AddHealthIndicator(_healthIndicator, _healthRegenIndicator, _icon)
        .AddCurrentPetCheckMark(_currentPetCheckMark)
        .AddElementView(_elementIcon, useRhombusIcon: true)
        .AddPetIcon(_icon);
}
