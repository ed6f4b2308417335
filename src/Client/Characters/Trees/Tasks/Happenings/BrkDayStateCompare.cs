using Murvel.Model.Core;

namespace Murvel.Client.Characters;

/// <summary>It is, or is not, this time of day.</summary>
public sealed class BrkDayStateCompare : BrkConditional
{
    public Operation operation;
    public DayNightState dayState;

    public enum Operation
    {
        Equal,
        NotEqual,
    }

    protected override bool Holds() => (Context.Player.DayNightTime.CurrentState == dayState) == (operation == Operation.Equal);
}
