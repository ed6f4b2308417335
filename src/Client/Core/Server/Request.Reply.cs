/*
 * Turns the finished exchange of a request into what its caller asked for: bytes, text, a number
 * or a JSON object. Each reader checks for a time-out or failed exchange and then gives null, an
 * empty text, -1 or a failure reply. GetError explains such a result; it must be asked after the
 * number has been read, since only that reading sets the parsing error.
 */
using System.Globalization;
using System.Text;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <content>Reads the reply.</content>
public sealed partial class Request
{
    private const int LongestNumber = 50;
    private const int HttpOk = 200;

    /// <summary>
    /// Throws on malformed bytes, where the default UTF-8 decoder would put in replacement
    /// characters and let a damaged reply pass as text.
    /// </summary>
    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);
    private static readonly IReadOnlyDictionary<string, string> NoHeaders = new Dictionary<string, string>();

    private string? _parsingError;

    private bool HasSucceeded => !_isTimeOut && _exchange is { Error: null };

    /// <summary>Empty after a success.</summary>
    public string GetError() =>
        _isTimeOut || _exchange is null ? LostConnection : _exchange.Error ?? _parsingError ?? string.Empty;

    private void DeliverJson(JsonReplyCallback onReply)
    {
        var headers = GetResponseHeader();
        var text = GetTextResponse(headers);
        if (GetError() is var error && !string.IsNullOrWhiteSpace(error))
        {
            onReply(false, Failure(error), NoHeaders);
            return;
        }

        // Stands if the parser refuses the text without reporting an exception. Undecodable bytes
        // end up here too, as GetTextResponse turns them into an empty text.
        var reason = text.Length == 0 ? "response is empty" : string.Empty;
        if (JSONUtil.TryParseText(text, out var reply, e => reason = e.Message))
            onReply(true, reply ?? [], headers);
        else
            onReply(false, Failure(reason), NoHeaders);
    }

    private static RawNode Failure(string reason) => new() { ["error"] = reason };

    private IReadOnlyDictionary<string, string> GetResponseHeader() =>
        HasSucceeded && _exchange!.ResponseCode == HttpOk ? _exchange.Headers : NoHeaders;

    private byte[]? GetByteResponse() => HasSucceeded ? _exchange!.Body : null;

    /// <summary>The text of a successful exchange, else the empty one.</summary>
    private string GetTextResponse(IReadOnlyDictionary<string, string>? headers = null)
    {
        if (_isTimeOut || _exchange is null)
            return string.Empty;

        string text;
        try
        {
            text = StrictUtf8.GetString(_exchange.Body);
        }
        catch (DecoderFallbackException e)
        {
            _log.Error($"Request \"{RequestId}\" Response ({_exchange.ResponseCode}) ==== invalid unicode: {e.Message}");
            return string.Empty;
        }

        // A reply with another code than 200 is logged even for requests that don't ask for
        // logging.
        if (_logEnabled || _exchange.ResponseCode != HttpOk)
        {
            var type = headers?.GetValueOrDefault("Content-Type") ?? string.Empty;
            _log.Info($"Request \"{RequestId}\" Response ({_exchange.ResponseCode} \"{type}\") ==== {MaskedLog.DescribeReply(text)}");
        }

        return HasSucceeded ? text : string.Empty;
    }

    /// <summary>The decimal number of the body, or -1 and a parsing error.</summary>
    private long GetLongResponse()
    {
        if (!HasSucceeded)
            return -1;

        var body = _exchange!.Body;
        if (body.Length == 0)
            return Refuse("Response is empty");
        if (body.Length > LongestNumber)
            return Refuse("Response too long: " + Printable(body));

        string digits;
        try
        {
            digits = StrictUtf8.GetString(body);
        }
        catch (DecoderFallbackException e)
        {
            _log.Exception(e);
            return Refuse("Response invalid unicode");
        }

        long value = 0;
        foreach (var digit in digits)
        {
            var number = CharUnicodeInfo.GetNumericValue(digit);
            // Tests before multiplying, so value can't overflow. At 922337203685477580 a further 7
            // gives exactly long.MaxValue and passes; for an 8 the limit is 922337203685477579, so
            // it is refused. Signs and blanks have the numeric value -1 and are refused too.
            if (number < 0 || value > (long.MaxValue - (long)number) / 10)
                return Refuse("Response is not a number: " + digits);
            value = (value * 10) + (long)number;
        }

        return value;
    }

    /// <summary>
    /// Keeps the reason for GetError and returns -1, so that a caller can do both in one return.
    /// </summary>
    private long Refuse(string error)
    {
        _parsingError = error;
        return -1;
    }

    private static string Printable(byte[] body)
    {
        try
        {
            return StrictUtf8.GetString(body);
        }
        catch (DecoderFallbackException)
        {
            return "invalid unicode";
        }
    }
}
