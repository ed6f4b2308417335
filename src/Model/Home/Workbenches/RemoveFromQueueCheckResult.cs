namespace Murvel.Model.Home;

/// <summary>Whether a queued craft may be cancelled.</summary>
public enum RemoveFromQueueCheckResult
{
    Ok,

    /// <summary>The refund would not fit.</summary>
    NoFreeSpace,
    NonRefundableRecipe,
}
