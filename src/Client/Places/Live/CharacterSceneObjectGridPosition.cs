using Murvel.Client.Characters;

namespace Murvel.Client.Places;

/// <summary>The place of a character, which is listed among the characters of its cell as well.</summary>
public sealed class CharacterSceneObjectGridPosition(LocationGrid grid, GameCharacterController character) : SceneObjectGridPosition(grid)
{
    private int _slot;

    public GameCharacterController Character => character;

    protected override void OnMetronomeChanged() => character.SetMetronomeFromGrid(Metronome);

    protected override void PlaceToGridCell(SceneObjectGridCell cell)
    {
        base.PlaceToGridCell(cell);
        _slot = cell.Characters.Add(this);
    }

    protected override void RemoveFromGridCell(SceneObjectGridCell cell)
    {
        cell.Characters.Remove(_slot);
        base.RemoveFromGridCell(cell);
    }
}
