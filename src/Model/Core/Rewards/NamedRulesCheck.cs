namespace Murvel.Model.Core;

/// <summary>A named reward, requirement or amount that uses itself would overflow the stack in play.</summary>
public sealed class NamedRulesCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        report.ExpectNoCycles(references.Rewards, reward => reward.UsedIds);
        report.ExpectNoCycles(references.Requirements, requirement => RequirementsUsedBy(requirement, references));
        report.ExpectNoCycles(references.Amounts, amount => amount.UsedIds);
    }

    /// <summary>Requirements compare amounts and amounts depend on requirements, so the way back may lead through both.</summary>
    private static IEnumerable<string> RequirementsUsedBy(RequirementContainer requirement, References references)
    {
        var used = new List<string>(requirement.UsedIds);
        var amountIds = requirement.UsedAmountIds.Distinct().ToList();
        for (var i = 0; i < amountIds.Count; i++)
        {
            if (!references.Amounts.TryGetValue(amountIds[i], out var amount))
                continue;

            used.AddRange(amount.UsedRequirementIds);
            amountIds.AddRange(amount.UsedIds.Except(amountIds).ToList());
        }

        return used.Distinct();
    }
}
