using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A window that fills the screen, one at a time, within the <see cref="FullscreenDialogHost"/>.</summary>
public abstract class DialogPanelController : DialogController
{
    /// <summary>Keeps the window's content clear of the host's left panel while that is visible.</summary>
    [Authored] private SceneObject? _leftPanelOffset;

    /// <summary>Shared by all of these windows; each may choose its look.</summary>
    [NotAuthored]
    public DialogBackgroundController Background { get; private set; } = null!;

    /// <summary>It is shown beside windows that ask for it.</summary>
    [NotAuthored]
    public BackpackPanelController Backpack { get; private set; } = null!;

    [NotAuthored]
    public PetVaultPanelController PetVaultPanelController { get; private set; } = null!;

    [NotAuthored]
    public PocketPetPanelController PocketPetPanelController { get; private set; } = null!;

    public override string OpenSound => UiSounds.DialogOpen;

    public virtual bool ShowRightPanel => true;

    public virtual bool ShowLeftPanel => true;

    public void SetHostDependencies(
        DialogContext context,
        BackpackPanelController backpack,
        PetVaultPanelController petVault,
        PocketPetPanelController pocketPets,
        DialogBackgroundController background)
    {
        (Backpack, PetVaultPanelController, PocketPetPanelController, Background) = (backpack, petVault, pocketPets, background);
        SetContextOrDefault(context);
    }

    public void SetContextOrDefault(DialogContext context)
    {
        if (TrySetContext(context))
            return;
        if (context is not CheatDialogContext)
            Stage.Log.Error($"Error setting context {context.GetType().Name} for dialog {DialogId}");
        if (!TrySetContext(MakeDefaultContext()))
            throw new InvalidOperationException($"Error setting default context for dialog {DialogId}");
    }

    public void SetLeftPanelOffset(bool enable) => _leftPanelOffset?.SetActive(enable);

    /// <summary>Takes the context's arguments; false for a context that it can't use.</summary>
    protected virtual bool TrySetContext(DialogContext context) => true;

    protected virtual DialogContext MakeDefaultContext() => new(DialogId);

    /// <summary>Keys begin at the first stack of the backpack beside it that can be selected.</summary>
    protected void SelectInBackpack()
    {
        if (!Backpack.InventorySlots.SelectFirstItem())
            base.SelectDefaultControl();
    }
}
