namespace Murvel.Client.Commands;

/// <summary>A use target whose behaviour trees are told when somebody uses it.</summary>
public interface IUseTargetBehaviorDesignerConsumer
{
    BehaviorDesignerIntegrationObject? BehaviorTrees { get; }
}
