/*
 * Stages one main character and its pets in a rendered preview scene. Create makes the scene;
 * SpawnCharacter and SpawnPet then set instances on authored places and start their skeletons'
 * animators in preview mode. The main character is held here and goes when it is replaced or the
 * scene is disposed, while a pet is only handed to the caller, who ends it through Remove.
 */
namespace Murvel.Client.Ui.Previews;

/// <summary>A stage for a character, with places for its companions.</summary>
public sealed class UI3DSceneController : UI3DSceneBase
{
    [Authored] private SceneObject _characterPlacer;
    [Authored] private SceneObject _petPlacer;
    [Authored] private SceneObject _satellitePlacer;
    [Authored] private SceneObject[] _places = [];

    public SceneObject CharacterPlacer => _characterPlacer;

    public SceneObject PetPlacer => _petPlacer;

    public SceneObject SatellitePlacer => _satellitePlacer;

    public IReadOnlyList<SceneObject> Places => _places;

    [NotAuthored]
    public CharacterContainer? UiCharacterContainer { get; private set; }

    public static UI3DSceneController Create(GameManager manager, RenderTextureImage image) =>
        Create<UI3DSceneController>(manager, "previews/Character", image);

    /// <summary>Takes the place of the character that was there. Call it after <see cref="UI3DSceneBase.Show"/>.</summary>
    public CharacterContainer? SpawnCharacter(string address)
    {
        RemoveCharacter();
        // If nothing is spawned this becomes null, and the loop below runs over an empty list.
        UiCharacterContainer = Spawn(address, _characterPlacer)?.Get<CharacterContainer>();
        foreach (var skeleton in UiCharacterContainer?.SkeletonContainers ?? [])
            skeleton.AnimatorController.Init(Manager, previewMode: true, manualLateUpdate: true);
        return UiCharacterContainer;
    }

    /// <summary>Puts a pet beside the character. The caller removes it.</summary>
    public CharacterContainer? SpawnPet(AvatarViewDescription view, bool isShiny, float scale)
    {
        // The first place whose name equals the view's PreviewPlace wins; without a match the pet
        // stands on the pet placer.
        var placer = Array.Find(_places, place => place.Name == view.PreviewPlace) ?? _petPlacer;
        // The scale belongs to the place, not to the pet, so it stays until the next pet put there
        // overwrites it.
        placer.Transform.LocalScale = new Vector3(scale);
        var pet = Spawn(view.Prefabs[0], placer)?.Get<CharacterContainer>();
        foreach (var skeleton in pet?.SkeletonContainers ?? [])
        {
            skeleton.AnimatorController.Init(Manager, previewMode: true, manualLateUpdate: true);
            CharacterGenerator.ChangeMaterial(isShiny ? 1 : 0, skeleton);
        }

        return pet;
    }

    public static void Remove(CharacterContainer? character)
    {
        // Animators are disposed before their object is destroyed. Null skips both steps.
        foreach (var skeleton in character?.SkeletonContainers ?? [])
            skeleton.AnimatorController.Dispose();
        character?.Owner.DestroyNow();
    }

    public override void Dispose()
    {
        RemoveCharacter();
        base.Dispose();
    }

    private void RemoveCharacter()
    {
        Remove(UiCharacterContainer);
        // Cleared so that a later spawn or Dispose doesn't remove the same character again.
        UiCharacterContainer = null;
    }
}
