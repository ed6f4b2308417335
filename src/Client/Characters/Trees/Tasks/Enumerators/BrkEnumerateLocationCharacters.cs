using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Goes through the characters around a character or a point.</summary>
public class BrkEnumerateLocationCharacters : LocationEnumerator<CharacterModel, SharedBrkCharacterModelVariable>
{
    public SharedBrkCharacterModelVariable rangeSubject = new();
    public SharedVector3 rangeSubjectPosition = new();
    public SharedFloat range = new();

    private readonly List<CharacterModel> _near = [];

    protected override IReadOnlyList<CharacterModel> Source => _near;

    public override void OnStart()
    {
        base.OnStart();
        Context.BattleController.LocationGrid.QueryCharactersXZ(rangeSubject.PositionOr(rangeSubjectPosition), range.Value, _near);
    }

    public override void OnEnd() => _near.Clear();
}
