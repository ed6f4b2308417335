/*
 * Compares the quality manager's current level with a fixed one.
 */
using Murvel.Model.Core;

namespace Murvel.Client.Characters;

/// <summary>Compares the quality of the picture with a level.</summary>
public sealed class BrkQualityLevelCompare : BrkConditional
{
    public Operation operation;
    public QualityType level;

    public enum Operation
    {
        Equal,
        NotEqual,
        Less,
    }

    protected override bool Holds()
    {
        var current = Context.GameManager.QualityManager.CurrentQualityType;
        // Less relies on the order of QualityType. For equal levels, NotEqual gives true == false,
        // which is false.
        return operation == Operation.Less ? current < level : (current == level) == (operation == Operation.Equal);
    }
}
