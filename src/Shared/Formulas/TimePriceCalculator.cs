using Murvel.Shared.Serialization;

namespace Murvel.Shared.Formulas;

/// <summary>Prices durations by the formula that design data names.</summary>
public sealed class TimePriceCalculator(TimePriceFormula formula)
{
    public TimePriceCalculator(RawNode node)
        : this(Create(node))
    {
    }

    public TimePriceFormula Formula { get; } = formula;

    public static TimePriceFormula Create(RawNode node) => node.GetString("type") switch
    {
        TimePriceFormula.PerHour.TypeTag => new TimePriceFormula.PerHour(node),
        TimePriceFormula.Linear.TypeTag => new TimePriceFormula.Linear(node),
        TimePriceFormula.Workbench.TypeTag => new TimePriceFormula.Workbench(),
        TimePriceFormula.Workbench2.TypeTag => new TimePriceFormula.Workbench2(node),
        TimePriceFormula.Workbench3.TypeTag => new TimePriceFormula.Workbench3(node),
        var type => throw new NotImplementedException($"No time price formula \"{type}\""),
    };

    public State Calculate(ulong seconds) => new(seconds, Formula.Calculate(seconds));

    /// <summary>A priced duration; the amount is the change of the currency, negative for a cost.</summary>
    public sealed record State(ulong Seconds, int Amount)
    {
        public int Price => -Amount;
    }
}
