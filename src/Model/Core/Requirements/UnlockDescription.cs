namespace Murvel.Model.Core;

/// <summary>What it takes to unlock something, such as a chest.</summary>
/// <param name="UnlockDuration">Seconds.</param>
public sealed record UnlockDescription(float UnlockDuration, IRequirement? UnlockRequirement = null);
