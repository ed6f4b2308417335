using System.Globalization;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Writes to a channel of a chat and puts files there.</summary>
/// <param name="token">The key of a bot that may do both in the channel.</param>
/// <param name="channelId">Its id or its name.</param>
/// <param name="address">Of the chat's commands.</param>
public sealed class SlackBot(string token, string channelId, Uri? address = null)
{
    private readonly Uri _address = address ?? new Uri("https://slack.com/api/");

    public string ChannelId => channelId;

    /// <returns>The channel's id, and the thread that answers to the message belong to.</returns>
    /// <exception cref="HttpRequestException">The chat refuses it, and says why.</exception>
    public async Task<(string ChannelId, string Thread)> Post(HttpClient http, string text)
    {
        var message = new JsonObject { ["channel"] = channelId, ["text"] = text };
        var posted = await Call(http, "chat.postMessage", ToContent(message));
        return (posted.GetString("channel"), posted.GetString("ts"));
    }

    /// <summary>The channel must be named by its id.</summary>
    /// <exception cref="HttpRequestException">The chat refuses it, and says why.</exception>
    public async Task Attach(HttpClient http, string slackChannelId, string thread, string name, byte[] file)
    {
        var length = file.Length.ToString(CultureInfo.InvariantCulture);
        var place = await Call(http, "files.getUploadURLExternal", new FormUrlEncodedContent([new("filename", name), new("length", length)]));
        using var content = new ByteArrayContent(file);
        using var stored = await http.PostAsync(place.GetString("upload_url"), content);
        stored.EnsureSuccessStatusCode();
        await Call(http, "files.completeUploadExternal", ToContent(new JsonObject
        {
            ["files"] = new JsonArray(new JsonObject { ["id"] = place.GetString("file_id"), ["title"] = name }),
            ["channel_id"] = slackChannelId,
            ["thread_ts"] = thread,
        }));
    }

    private static StringContent ToContent(JsonObject message) => new(message.ToJsonString(), Encoding.UTF8, "application/json");

    private async Task<RawNode> Call(HttpClient http, string command, HttpContent content)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(_address, command)) { Content = content };
        request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
        using var response = await http.SendAsync(request);
        response.EnsureSuccessStatusCode();
        var answer = JSONUtil.ReadJsonText(await response.Content.ReadAsStringAsync());
        return answer.GetBool("ok") ? answer : throw new HttpRequestException($"{command}: {answer.GetString("error", "no answer")}");
    }
}
