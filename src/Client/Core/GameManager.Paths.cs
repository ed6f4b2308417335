using Murvel.Client.Characters;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <content>Finding ways, and marking where attacks will land.</content>
public sealed partial class GameManager
{
    public PathfindingManager PathfindingManager => field ??= new PathfindingManager(Stage.Navigation);

    public bool ShowAttackAreaFields { get; set; } = true;
}
