using System.Text.Json.Serialization;

namespace Murvel.Client.Core;

/// <summary>What the start reads and writes: described at compile time, so that it needn't look through the types first.</summary>
[JsonSerializable(typeof(AuthData))]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(IReadOnlyDictionary<string, string>))]
[JsonSerializable(typeof(string))]
internal sealed partial class StoredJson : JsonSerializerContext;
