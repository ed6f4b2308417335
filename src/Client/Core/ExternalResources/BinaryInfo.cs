namespace Murvel.Client.Core;

/// <param name="Revision">The hash of the package's bytes.</param>
/// <param name="BuildNumber">The build that the package belongs to.</param>
public sealed record BinaryInfo(int Revision, int BuildNumber);
