/*
 * Queries the characters within a radius once at the start and then offers them one by one through
 * the base. Centre and radius are fixed at that time too, so a subject that moves later does not
 * shift the circle. Matches tests each character again on its turn.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Goes through the characters around a character or a point.</summary>
public class BrkEnumerateLocationCharacters : LocationEnumerator<CharacterModel, SharedBrkCharacterModelVariable>
{
    public SharedBrkCharacterModelVariable rangeSubject = new();
    public SharedVector3 rangeSubjectPosition = new();
    public SharedFloat range = new();

    private readonly List<CharacterModel> _near = [];
    private Vector3 _center;
    private float _radius;

    protected override IReadOnlyList<CharacterModel> Source => _near;

    public override void OnStart()
    {
        base.OnStart();
        (_center, _radius) = (rangeSubject.PositionOr(rangeSubjectPosition), range.Value);
        // Whoever enters the circle after this is not found until the next start.
        Context.BattleController.LocationGrid.QueryCharactersXZ(_center, _radius, _near);
    }

    /// <summary>
    /// Lets go of the characters, so that none are held between runs.
    /// </summary>
    public override void OnEnd() => _near.Clear();

    /// <summary>They may have gone by the time that it is their turn.</summary>
    protected override bool Matches(CharacterModel item) =>
        item.Position.IsInRangeXZ(_center, _radius) && Context.ControllerOf(item) is not null;
}
