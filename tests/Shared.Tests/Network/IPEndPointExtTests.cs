/*
 * Checks the reading of an IP address with its port, and the messages for bad input.
 */
using System.Net;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Shared.Tests.Network;

public sealed class IPEndPointExtTests
{
    /// <summary>
    /// The port stands after the last colon, so "::1:80" is the address "::1" with port 80.
    /// </summary>
    [Theory]
    [InlineData("10.0.0.7:5025", "10.0.0.7", 5025)]
    [InlineData("::1:80", "::1", 80)]
    public void AnAddressAndItsPortAreRead(string text, string address, int port) =>
        Assert.Equal(new IPEndPoint(IPAddress.Parse(address), port), IPEndPointExt.FromString(text));

    [Theory]
    [InlineData("localhost", "Invalid address")]
    [InlineData("localhost:80", "Invalid IP4 address")]
    [InlineData("10.0.0.7:8080:80", "Invalid IP6 address")]
    [InlineData("10.0.0.7:65536", "Invalid port")]
    public void AMistakeIsNamed(string text, string message)
    {
        Assert.Equal(message, Assert.Throws<FormatException>(() => IPEndPointExt.FromString(text)).Message);
        // The option variant gives one message for all these mistakes, naming the option and
        // repeating the text.
        var refusal = Assert.Throws<FormatException>(() => IPEndPointExt.FromStringOption(text, "--chat", null));
        Assert.Equal($"--chat ({text}) must be a valid IP4/IP6 address.", refusal.Message);
    }
}
