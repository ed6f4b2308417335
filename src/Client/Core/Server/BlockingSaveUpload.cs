using System.Net.Sockets;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Uploads a save while the game is being closed: there are no more frames, and little time.</summary>
public static class BlockingSaveUpload
{
    private const int ResponseTime = 1000; // Milliseconds.
    private const int BodyTime = 500;

    /// <summary>True if the server confirmed the save in time.</summary>
    /// <param name="sessionToken">Without it, a device that another has taken over from would replace the newer progress.</param>
    public static bool Send(string url, SaveUpload upload, string sessionToken, MaskedLog log)
    {
        using var http = new HttpClient { BaseAddress = new Uri(url), Timeout = TimeSpan.FromMilliseconds(ResponseTime) };
        http.DefaultRequestHeaders.ConnectionClose = true;
        try
        {
            var post = Task.Run(() => http.PostAsync(CommandTypeDescription.GetRequest(CommandType.save), CreateForm(upload, sessionToken)));
            if (!post.Wait(ResponseTime))
                return false;

            using var response = post.Result;
            var body = Task.Run(() => response.Content.ReadAsStringAsync());
            return body.Wait(BodyTime) && JSONUtil.ReadJsonText(body.Result).IsOk();
        }
        catch (AggregateException e)
        {
            foreach (var error in e.InnerExceptions.TakeWhile(error => !IsExpected(error)))
                log.Exception(error);
            return false;
        }
    }

    private static MultipartFormDataContent CreateForm(SaveUpload upload, string sessionToken)
    {
        var form = new MultipartFormDataContent(Guid.NewGuid().ToString("N"));
        foreach (var (name, bytes) in upload.Files)
            form.Add(new StreamContent(new MemoryStream(bytes)), name, name + ".bin");
        foreach (var (name, value) in upload.Fields)
            form.Add(new StringContent(value ?? string.Empty), name);
        if (sessionToken.Length > 0)
            form.Add(new StringContent(sessionToken), RequestManager.SessionTokenField);
        return form;
    }

    private static bool IsExpected(Exception error) =>
        error is OperationCanceledException or TimeoutException or HttpRequestException or SocketException;
}
