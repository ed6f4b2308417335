/*
 * Gives the growth windows their shared vault list, pet search and showcase. A derived window
 * builds its list with BuildChamberList and gets each selection through its callback, from which
 * it has to refresh its own view. An override of UpdateView must call the base, or the showcase
 * and the panel for no pet keep their old state.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>Base of the windows in which pets grow or leave. They show the pet that is selected in the vault.</summary>
public abstract class PetChamberDialog : PetVaultDialog
{
    [Authored] protected PetShowcase _showcase;
    [Authored] protected SceneObject _noMurvelPanel;

    protected PetListWidget BuildChamberList(string titleTerm, Action<PetModel?> onSelected) => new PetListWidget()
        .UseFusionChamberVaultView(this, titleTerm)
        .UseAllPetsModel()
        .AddSelection(
            pet =>
            {
                // The sound belongs to the selection itself, so callbacks needn't play it again.
                _manager.SoundManager.PlayClickSound();
                onSelected(pet);
            },
            dontSaveSelectionOnHide: true)
        .AddNewBadge()
        .AddScroll(this)
        .AddTutorialHighlight();

    /// <summary>Any pet for an empty id.</summary>
    protected PetModel? FindPet(string? protoPetId, Predicate<PetModel> fits) =>
        Vault.FindCell(pet => (string.IsNullOrEmpty(protoPetId) || pet.ProtoPetDescription.Id == protoPetId) && fits(pet))?.Model;

    protected override void OnInit()
    {
        _showcase.Init(_manager);
        base.OnInit();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        _showcase.Dispose();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Empties the showcase, so that the last pet doesn't linger while the window is hidden.
        _showcase.Show(null);
    }

    protected override void UpdateView()
    {
        _noMurvelPanel.SetActive(SelectedPet is null);
        _showcase.Show(SelectedPet);
    }
}
