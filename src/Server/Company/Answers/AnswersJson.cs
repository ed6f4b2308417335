using System.Text.Json;
using System.Text.Json.Serialization;

namespace Murvel.Server.Company;

/// <summary>What the service elsewhere is sent and sends, described at compile time.</summary>
[JsonSourceGenerationOptions(JsonSerializerDefaults.Web)]
[JsonSerializable(typeof(OutsideAnswers.Sent))]
[JsonSerializable(typeof(OutsideAnswers.Received))]
internal sealed partial class AnswersJson : JsonSerializerContext;
