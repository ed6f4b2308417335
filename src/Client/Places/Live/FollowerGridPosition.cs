namespace Murvel.Client.Places;

/// <summary>The place of a building, a chest, a landmark, a critter, a live cell or a prop.</summary>
public sealed class FollowerGridPosition(LocationGrid grid, IMetronomeFollower follower) : SceneObjectGridPosition(grid)
{
    public IMetronomeFollower Follower => follower;

    protected override void OnMetronomeChanged() => follower.SetMetronome(Metronome);
}
