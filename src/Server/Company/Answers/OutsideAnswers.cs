using System.Net.Http.Headers;
using System.Text.Json.Serialization;

namespace Murvel.Server.Company;

/// <summary>
/// Asks a service elsewhere, such as one with a language model. It receives a JSON object with avatar_id, gender, locale, nick and
/// text, and replies with one that has an answer.
/// </summary>
/// <param name="key">Shown to the service; none for one that asks for none.</param>
public sealed class OutsideAnswers(Uri address, string? key, Action<string> log) : IAnswerer
{
    /// <summary>Where the key is read from, so that it stands in no list of processes.</summary>
    public const string KeyVariable = "MURVEL_ANSWERS_KEY";

    /// <summary>Characters.</summary>
    private const int LongestAnswer = 2000;

    /// <summary>Questions that wait for the service at once: each may cost the one who runs it.</summary>
    private readonly SemaphoreSlim _places = new(32);

    private readonly HttpClient _http = new() { Timeout = TimeSpan.FromSeconds(25), MaxResponseContentBufferSize = 64 * 1024 };

    public async Task<Answer?> AnswerAsync(Question question)
    {
        if (!_places.Wait(0))
            return null;

        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, address)
            {
                Content = JsonContent.Create(
                    new Sent(question.AvatarId, question.Gender, question.Locale, question.Nick, question.Text), AnswersJson.Default.Sent),
            };
            if (key is not null)
                request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", key);
            using var response = await _http.SendAsync(request);
            response.EnsureSuccessStatusCode();
            var answer = (await response.Content.ReadFromJsonAsync(AnswersJson.Default.Received))?.Answer?.Trim();
            return string.IsNullOrEmpty(answer) ? null : new Answer(answer[..Math.Min(answer.Length, LongestAnswer)]);
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or System.Text.Json.JsonException or NotSupportedException)
        {
            log($"answers: the service failed, {e.GetType().Name}");
            return null;
        }
        finally
        {
            _places.Release();
        }
    }

    internal sealed record Sent(
        [property: JsonPropertyName("avatar_id")] string AvatarId, [property: JsonPropertyName("gender")] string Gender,
        [property: JsonPropertyName("locale")] string Locale, [property: JsonPropertyName("nick")] string Nick,
        [property: JsonPropertyName("text")] string Text);

    internal sealed record Received([property: JsonPropertyName("answer")] string? Answer);
}
