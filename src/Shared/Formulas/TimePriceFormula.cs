using Murvel.Shared.Serialization;

namespace Murvel.Shared.Formulas;

/// <summary>One way to price a duration.</summary>
public abstract class TimePriceFormula
{
    public abstract string Type { get; }

    /// <summary>The change of the currency; negative for a cost.</summary>
    public abstract int Calculate(ulong seconds);

    /// <summary>An amount for every whole hour.</summary>
    public sealed class PerHour(int amount) : TimePriceFormula
    {
        public const string TypeTag = "per_hour";

        public PerHour(RawNode node)
            : this(node.GetInt("amount"))
        {
        }

        public int Amount { get; } = amount;

        public override string Type => TypeTag;

        public override int Calculate(ulong seconds) => TimePriceCalculatorFormulas.PerHour(seconds, Amount);
    }

    /// <summary>An amount for every so many seconds, in proportion.</summary>
    public sealed class Linear(int seconds, int amount) : TimePriceFormula
    {
        public const string TypeTag = "linear";

        public Linear(RawNode node)
            : this(node.GetInt("seconds"), node.GetInt("amount"))
        {
        }

        public int Seconds { get; } = seconds;

        public int Amount { get; } = amount;

        public override string Type => TypeTag;

        public override int Calculate(ulong seconds) => TimePriceCalculatorFormulas.Linear(seconds, Amount, Seconds);
    }

    /// <summary>A cost that grows more slowly than the duration.</summary>
    public sealed class Workbench : TimePriceFormula
    {
        public const string TypeTag = "workbench";

        public override string Type => TypeTag;

        public override int Calculate(ulong seconds) => TimePriceCalculatorFormulas.Workbench(seconds);
    }

    /// <summary>A formula that a discount can apply to.</summary>
    public abstract class Discounted(bool useDiscount, double discountMult) : TimePriceFormula
    {
        protected Discounted(RawNode node)
            : this(node.ContainsKey("discount"), Math.Max(1 - node.GetDouble("discount"), 0))
        {
        }

        public bool UseDiscount { get; } = useDiscount;

        /// <summary>What is left of the price.</summary>
        public double DiscountMult { get; } = discountMult;
    }

    /// <summary>A <see cref="Workbench"/> whose long waits are cheaper.</summary>
    public sealed class Workbench2 : Discounted
    {
        public const string TypeTag = "workbench2";

        public Workbench2(bool useDiscount, double discountMult)
            : base(useDiscount, discountMult)
        {
        }

        public Workbench2(RawNode node)
            : base(node)
        {
        }

        public override string Type => TypeTag;

        public override int Calculate(ulong seconds) =>
            TimePriceCalculatorFormulas.Workbench2(seconds, UseDiscount, DiscountMult);
    }

    /// <summary>A <see cref="Workbench2"/> that discounts the whole-number price.</summary>
    public sealed class Workbench3 : Discounted
    {
        public const string TypeTag = "workbench3";

        public Workbench3(bool useDiscount, double discountMult)
            : base(useDiscount, discountMult)
        {
        }

        public Workbench3(RawNode node)
            : base(node)
        {
        }

        public override string Type => TypeTag;

        public override int Calculate(ulong seconds) =>
            TimePriceCalculatorFormulas.Workbench3(seconds, UseDiscount, DiscountMult);
    }
}
