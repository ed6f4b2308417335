using System.Text.Json.Serialization;

namespace Murvel.Server.Core;

/// <summary>What a player's start reads: described at compile time, so that the server needn't look through the types first.</summary>
[JsonSerializable(typeof(StoredSave))]
internal sealed partial class StoredJson : JsonSerializerContext;
