/*
 * Shows the name of an owned pet, a preset or a codex record, and opens the rename dialog from an
 * optional button. Attach subscribes to the button and disables it; only OnPetNameChanged with a
 * pet enables it. Dispose removes the subscription.
 */
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A pet's name, with a button that changes it.</summary>
public sealed class PetNameWidgetComponent(Text nameLabel, SceneObject? ownedOnly, Button? renameButton, IRenameStrategy? renameStrategy)
    : StatusWidgetComponent
{
    public override void OnPetNameChanged(PetModel? pet)
    {
        ownedOnly?.SetActive(pet is not null);
        renameButton?.Interactable = pet is not null;
        nameLabel.SetLocalizedText(pet?.Name ?? "");
    }

    public override void OnSetPetPreset(PetPresetSetupContext context)
    {
        var name = context.Preset.PetSkin.SkinName.ToLocalized();
        // The premium word is added only to a name that isn't empty, or it would stand alone after
        // a space.
        nameLabel.SetLocalizedText(context.Preset.IsPremium && name.Length > 0 ? $"{name} {"ui_murvel_premium_status".ToLocalized()}" : name);
    }

    public override void OnSetCodexPet(PetCodexRecordDescription codexPet) => nameLabel.SetTerm(codexPet.PetSkin.SkinName);

    public override void Dispose() => renameButton?.Clicked -= Rename;

    internal override void Attach(StatusWidget widget)
    {
        base.Attach(widget);
        renameButton?.Clicked += Rename;
        renameButton?.Interactable = false;
    }

    private void Rename()
    {
        // Without a strategy a click does nothing, not even the sound.
        if (renameStrategy is null)
            return;
        Widget.Manager.SoundManager.PlayClickSound();
        Widget.Manager.DialogsManager.Get<RenameDialogController>()?.Show(renameStrategy);
    }
}
