using System.Text.Json.Serialization;

namespace Murvel.Shared.Network.Chat;

/// <summary>What chat messages carry as JSON, described at compile time.</summary>
[JsonSerializable(typeof(ChatMessageMetadata))]
[JsonSerializable(typeof(SystemServerMetadata))]
[JsonSerializable(typeof(PublicClientMetadata))]
public sealed partial class ChatJson : JsonSerializerContext;
