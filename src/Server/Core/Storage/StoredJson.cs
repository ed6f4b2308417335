using System.Text.Json.Serialization;

namespace Murvel.Server.Core;

/// <summary>What the server keeps as JSON: described at compile time, so that it needn't look through the types first.</summary>
[JsonSerializable(typeof(StoredSave))]
[JsonSerializable(typeof(AccountStore.AccountRecord))]
[JsonSerializable(typeof(Dictionary<string, int>))]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(IReadOnlyDictionary<string, string>))]
[JsonSerializable(typeof(IReadOnlyCollection<string>))]
[JsonSerializable(typeof(string[]))]
internal sealed partial class StoredJson : JsonSerializerContext;
