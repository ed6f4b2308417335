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

    // Awaits CharacterContainer: UiCharacterContainer; SpawnCharacter initialises its animators, and Dispose ends them.
    [NotAuthored]
    public SceneObject? Character { get; private set; }

    public static UI3DSceneController Create(GameManager manager, RenderTextureImage image) =>
        Create<UI3DSceneController>(manager, "previews/Character", image);

    /// <summary>Takes the place of the character that was there.</summary>
    public void SpawnCharacter(string address)
    {
        Character?.DestroyNow();
        Character = Spawn(address, _characterPlacer);
    }
}
