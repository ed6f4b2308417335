/*
 * Keeps one pet on a stage and shows the stage's picture in a window's image. Init has to come
 * first, since it makes the stage that the rest uses. Setup then turns on the image and the stage
 * and puts the pet there, Animate and OnDrag act on that pet, and Clear removes it and hides both.
 * The skin and shininess last shown are remembered, to tell whether a call changes anything.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One murvel, alive, in a window. Its template is "kit/PetPreview". Dragging turns it.</summary>
public sealed class Pet3dController : ControllerBase, IDragHandler
{
    [Authored] private RenderTextureImage _renderTextureImage;
    [Authored] private string _ui3dSceneAsset = "previews/Pet";

    private GameManager _manager = null!;
    private PetSkinDescription? _petSkin;
    private bool _isShiny;

    [NotAuthored] public CharacterContainer? PetCharacterContainer { get; private set; }

    [NotAuthored] public UI3DSceneController UI3DSceneController { get; private set; } = null!;

    public void Init(GameManager manager)
    {
        _manager = manager;
        UI3DSceneController = UI3DSceneBase.Create<UI3DSceneController>(manager, _ui3dSceneAsset, _renderTextureImage);
    }

    public void Dispose()
    {
        // The pet goes first, while the stage that holds it still exists.
        Clear();
        UI3DSceneController.Dispose();
    }

    /// <summary>Null clears it.</summary>
    public void Setup(PetModel? pet) => Setup(pet?.SkinDescription, pet is { CharacterModel.Customization.IsShiny: true });

    public void Setup(PetSkinDescription? skin, bool isShiny)
    {
        if (skin is null)
        {
            Clear();
            return;
        }

        // Asking for the same look again keeps the pet, with its turn and animation. After Clear
        // the remembered skin is null, so the same look is built anew.
        if (skin == _petSkin && isShiny == _isShiny)
            return;

        (_petSkin, _isShiny) = (skin, isShiny);
        _renderTextureImage.Owner.SetActive(true);
        // Show makes the texture before the pet arrives, as framing a pet depends on the camera's
        // aspect.
        UI3DSceneController.Show();
        ReleasePet();
        PetCharacterContainer = UI3DSceneController.CreatePreviewPetCharacter(skin.GetAvatarView(), isShiny, skin.UIPetSlotMergeScale);
    }

    /// <summary>Call it when the window closes: the stage is drawn for as long as it shows a pet.</summary>
    public void Clear()
    {
        if (_petSkin is null)
            return;

        (_petSkin, _isShiny) = (null, false);
        _renderTextureImage.Owner.SetActive(false);
        UI3DSceneController.Hide();
        ReleasePet();
    }

    public void Animate(string animationViewId)
    {
        // Without a pet, or with an id that the references don't hold, nothing is played.
        if (PetCharacterContainer is null || _manager.References?.AnimationViews.GetValueOrDefault(animationViewId) is not { } view)
            return;

        foreach (var skeleton in PetCharacterContainer.SkeletonContainers)
            skeleton.AnimatorController.LowLevel.Animate(view);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (PetCharacterContainer is not null)
            UI3DSceneController.Turn(PetCharacterContainer.Transform, pointer);
    }

    private void ReleasePet()
    {
        UI3DSceneController.Remove(PetCharacterContainer);
        // Null makes later drags and animations do nothing.
        PetCharacterContainer = null;
    }
}
