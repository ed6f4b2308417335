using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>The server's save of a progress.</summary>
/// <param name="Sdat">As the server sent it.</param>
/// <param name="Data">The same, brought up to date; none if there is no save.</param>
public sealed record ServerRawSaveData(string Sdat, RawNode? Data);
