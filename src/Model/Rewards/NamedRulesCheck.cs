namespace Murvel.Model.Rewards;

/// <summary>A named reward, requirement or amount that uses itself would overflow the stack in play.</summary>
public sealed class NamedRulesCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        report.ExpectNoCycles(references.Rewards, reward => reward.UsedIds);
        report.ExpectNoCycles(references.Requirements, requirement => requirement.UsedIds);
        report.ExpectNoCycles(references.Amounts, amount => amount.UsedIds);
    }
}
