/*
 * Shows the button for more vault places only while the vault can still grow, and opens the
 * matching shop pack when it is clicked. Init subscribes and Dispose ends that, so the two are
 * called in pairs.
 */
using Murvel.Client.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Sells more places in the vault, as long as there are any.</summary>
public sealed class PetVaultBuySlotsButtonStrategy(GameManager manager)
{
    private readonly Subscriptions _subscriptions = new();
    private Button? _buySlotsButton;

    private PetVaultModel Vault => manager.RunningPlayer.Pets.PetVault;

    public void Init(Button buySlotsButton)
    {
        _buySlotsButton = buySlotsButton;
        _subscriptions.Add(buySlotsButton, nameof(Button.Clicked), HandleButtonClick);
        _subscriptions.Add(Vault, nameof(PetVaultModel.OnSlotsLeveledUp), UpdateState);
        UpdateState();
    }

    public void Dispose() => _subscriptions.End();

    /// <summary>
    /// Runs again after each growth, so the button vanishes once the last step is bought.
    /// </summary>
    private void UpdateState() => _buySlotsButton?.Owner.SetActive(Vault.CanLevelUpSlots());

    private void HandleButtonClick() =>
        manager.ShowPack(manager.RunningPlayer.ShopV2Model.TryCreatePetVaultSlotsPack(), "button_click", "pet_vault_dialog");
}
