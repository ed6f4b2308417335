namespace Murvel.Shared.AbFilters;

/// <summary>Evaluates one filter for any number of users.</summary>
public sealed class FilterInterpreter(Parser parser)
{
    public bool Evaluate(IFilterData userData)
    {
        var visitor = new BooleanVisitor(userData);
        parser.Parse().Visit(visitor);
        return visitor.Value;
    }
}
