using Murvel.Client.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The book has no quest for members to point at, so this only asks for its window.</summary>
public sealed class BrkTutorialHighlightVIPQuest : BrkAction
{
    public SharedBool enable = new();
    public SharedString localizationId = new();
    public SharedBool forceTop = new();

    public override BehaviorStatus OnUpdate() =>
        Context.GameManager.DialogsManager.GetFullscreenDialog() is BattlepassDialog ? BehaviorStatus.Success : BehaviorStatus.Failure;
}
