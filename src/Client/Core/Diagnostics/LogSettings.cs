namespace Murvel.Client.Core;

/// <summary>What a run writes into its log.</summary>
/// <param name="Enabled">Off, nothing at all.</param>
/// <param name="SystemConsole">Also what libraries print to the standard output.</param>
/// <param name="Memory">How much is in use at each step of the start, and when it runs short.</param>
public sealed record LogSettings(bool Enabled = true, bool SystemConsole = false, bool Memory = true);
