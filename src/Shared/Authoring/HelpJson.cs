using System.Text.Json;
using System.Text.Json.Serialization;

namespace Murvel.Shared.Authoring;

/// <summary>The help centre's contents and answers, described at compile time.</summary>
[JsonSourceGenerationOptions(JsonSerializerDefaults.Web, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(List<HelpLibrary.Entry>))]
[JsonSerializable(typeof(HelpAnswer<HelpCategory>))]
[JsonSerializable(typeof(HelpAnswer<HelpSection>))]
[JsonSerializable(typeof(HelpAnswer<HelpArticle>))]
public sealed partial class HelpJson : JsonSerializerContext;

/// <param name="NextPage">Empty on the last one.</param>
public sealed record HelpAnswer<T>(IReadOnlyList<T>? List, string? NextPage = null);
