namespace Murvel.Client.Core;

/// <content>Finding ways.</content>
public sealed partial class GameManager
{
    public PathfindingManager PathfindingManager => field ??= new PathfindingManager(Stage.Navigation);
}
