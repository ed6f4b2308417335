/*
 * Finds the behaviour by the context's id, then its settings by the tree's id. Only a missing
 * behaviour id is logged; an unknown id or a behaviour of another class gives null quietly, and
 * the base task fails.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Selects the settings that the owner's behaviour has for this tree.</summary>
public sealed class BrkSelectBehaviourConfigState : SelectStateTask
{
    protected override SessionState? Select()
    {
        if (Context.BehaviourId is { Length: > 0 } id)
        {
            var behaviour = Context.References.Behaviours.GetValueOrDefault(id) as BehaviorDesignerBehaviourDescription;
            return behaviour?.Configs.GetValueOrDefault(Context.BehaviorTreeId);
        }

        GameLog.Warning($"BehaviorDesigner: Context of {Owner?.Owner} does not provide behaviour_id");
        return null;
    }
}
