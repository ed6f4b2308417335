using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>One upload of a finished replay.</summary>
/// <param name="Data">The fields of the form.</param>
/// <param name="BinaryData">The replay file, by its field.</param>
public sealed record SaveReplayRequestScope(
    SaveReplayRequestData RequestData, Player Player, string UrlServer, Dictionary<string, string> Data, Dictionary<string, byte[]> BinaryData);
