using System.Net;
using Microsoft.AspNetCore.Http.Features;

namespace Murvel.Server.Core;

/// <summary>Hands the requests of the server's own process to it without a connection. Whole bodies are passed on, in both directions.</summary>
/// <param name="pipeline">What answers the requests that come through a port, too.</param>
internal sealed class DirectHandler(RequestDelegate pipeline, IServiceProvider services) : HttpMessageHandler
{
    private readonly IHttpContextFactory _contexts = services.GetRequiredService<IHttpContextFactory>();

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage message, CancellationToken cancellationToken)
    {
        var features = new FeatureCollection();
        var (end, body) = (new ResponseEnd(), new MemoryStream());
        features.Set<IHttpRequestFeature>(await ReadAsync(message, cancellationToken));
        features.Set<IHttpResponseFeature>(end);
        features.Set<IHttpResponseBodyFeature>(new StreamResponseBodyFeature(body));
        features.Set<IHttpConnectionFeature>(new HttpConnectionFeature { RemoteIpAddress = IPAddress.Loopback });
        features.Set<IHttpMaxRequestBodySizeFeature>(new OwnBody());

        // A caller who waits no longer doesn't stop what has begun: it couldn't after it had sent its request through a port, either.
        return await Task.Run(() => AnswerAsync(features, end, body), CancellationToken.None).WaitAsync(cancellationToken);
    }

    private static async Task<HttpRequestFeature> ReadAsync(HttpRequestMessage message, CancellationToken cancellationToken)
    {
        var uri = message.RequestUri!;
        var request = new HttpRequestFeature
        {
            Protocol = "HTTP/1.1",
            Method = message.Method.Method,
            Scheme = uri.Scheme,
            Path = PathString.FromUriComponent(uri).Value!,
            QueryString = uri.Query,
        };
        if (message.Content is { } content)
        {
            var bytes = await content.ReadAsByteArrayAsync(cancellationToken);
            request.Body = new MemoryStream(bytes, writable: false);
            Copy(content.Headers.NonValidated, request.Headers);
            request.Headers.ContentLength = bytes.Length;
        }

        Copy(message.Headers.NonValidated, request.Headers);
        request.Headers.Host = uri.Authority;
        return request;
    }

    private async Task<HttpResponseMessage> AnswerAsync(IFeatureCollection features, ResponseEnd end, MemoryStream body)
    {
        var context = _contexts.Create(features);
        try
        {
            await pipeline(context);
            await context.Response.CompleteAsync();
            body.Position = 0;
            var response = new HttpResponseMessage((HttpStatusCode)context.Response.StatusCode) { Content = new StreamContent(body) };
            foreach (var (name, values) in context.Response.Headers)
            {
                if (!response.Headers.TryAddWithoutValidation(name, (IEnumerable<string?>)values))
                    response.Content.Headers.TryAddWithoutValidation(name, (IEnumerable<string?>)values);
            }

            return response;
        }
        catch (Exception e)
        {
            return new HttpResponseMessage(e is BadHttpRequestException bad ? (HttpStatusCode)bad.StatusCode : HttpStatusCode.InternalServerError);
        }
        finally
        {
            await end.CompleteAsync();
            _contexts.Dispose(context);
        }
    }

    private static void Copy(System.Net.Http.Headers.HttpHeadersNonValidated from, IHeaderDictionary to)
    {
        foreach (var (name, values) in from)
            to[name] = values.ToArray();
    }

    /// <summary>Lets go of what a request has opened, such as the temporary file of a large upload.</summary>
    private sealed class ResponseEnd : HttpResponseFeature
    {
        private readonly Stack<(Func<object, Task> Callback, object State)> _callbacks = [];

        public override void OnCompleted(Func<object, Task> callback, object state) => _callbacks.Push((callback, state));

        public async Task CompleteAsync()
        {
            while (_callbacks.TryPop(out var last))
                await last.Callback(last.State);
        }
    }

    /// <summary>The body is in this process's memory already, so no limit could save any.</summary>
    private sealed class OwnBody : IHttpMaxRequestBodySizeFeature
    {
        public bool IsReadOnly => false;

        public long? MaxRequestBodySize { get; set; }
    }
}
