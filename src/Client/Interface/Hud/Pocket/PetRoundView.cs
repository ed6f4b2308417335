using Murvel.Client.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>A pet's portrait in a ring that shows its health.</summary>
public sealed class PetRoundView : Component
{
    [Authored] private Image _icon;
    [Authored] private Image _healthRegenIndicator;
    [Authored] private Image _rarity;
    [Authored] private StatusIconView _statusIconView;

    /// <summary>In the order of <see cref="Rarity"/>; the last one serves all that follow.</summary>
    [Authored] private Color[] _rarityColors;

    [Authored] public Image HealthIndicator { get; private set; }

    public StatusWidget CreateWidget(GameManager manager, string via) =>
        new StatusWidget(manager, via).AddPetStatus(_statusIconView)
            .AddHealthIndicator(HealthIndicator, _healthRegenIndicator, _icon).AddPetIcon(_icon);

    public void ShowRarity(PetModel? pet) =>
        _rarity.Color = _rarityColors[Math.Min((int)(pet?.CharacterModel.AvatarView.Rarity ?? Rarity.Unknown), _rarityColors.Length - 1)];
}
