namespace Murvel.Client.Support;

/// <summary>Which of two progresses goes on.</summary>
/// <param name="Restore">The server's takes the place of this device's; otherwise the account is bound to this device's.</param>
/// <param name="Single">There is only one, so no copy of another has to be kept.</param>
public sealed record RestoreProgressDialogResult(bool Restore, bool Single = false);
