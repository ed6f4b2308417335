namespace Murvel.Model.Places;

/// <summary>What the last heat-up decided about a layer, an instance or a candidate. Only diagnostics read it.</summary>
public abstract class LiveAcquirement
{
    private const int Unset = -1;

    /// <summary>The place in its queue, from 1.</summary>
    public int AcquirementOrderNumber { get; private set; } = Unset;

    public int AcquirementQueueSize { get; private set; } = Unset;

    public string? AcquirementReason { get; private set; }

    public void SetAcquirementOrderNumber(int order, int queueSize)
    {
        AcquirementOrderNumber = order;
        AcquirementQueueSize = queueSize;
    }

    public void SetAcquirementReason(string? reason) => AcquirementReason = reason;

    public void ResetAcquirement()
    {
        SetAcquirementOrderNumber(Unset, Unset);
        SetAcquirementReason(null);
    }
}
