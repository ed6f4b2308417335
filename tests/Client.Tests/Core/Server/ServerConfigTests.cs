/*
 * Reads one sample document as different builds and checks what ServerConfig makes of it. The
 * tests share Document and the helper Read; they vary the build number, or cut out a piece of the
 * text first.
 */
using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

public sealed class ServerConfigTests
{
    private const string Document = """
        {
          "maintenance": { "gpgs": false }, "build_numbers": { "gpgs": 100 }, "update_available": { "gpgs": 300 },
          "auth_urls": ["http://auth/"], "battle_urls": ["b"], "main_urls": ["http://old/"], "main_urls_alt": ["http://main/"],
          "main_v2_urls": ["v"], "tracking_urls": ["t"], "chat_urls": ["c"], "server_trader_urls": ["s"], "ping_urls": ["p", "q"],
          "external_resources": { "references": { "urls": ["r"] } }, "payment_urls": ["http://pay/"],
          "show_patch_note": "false", "gdpr_enabled_countries": ["de", "Fr"], "embrace_override": { "gpgs": { "enabled_for": [7] } },
          "client_to_etl": { "enabled": true, "buffer_size": "500", "event_names": ["equip"] }
        }
        """;

    [Fact]
    public void ReadsTheWholeDocument()
    {
        // Build 200 lies between the 100 of build_numbers and the 300 of update_available, so an
        // update is offered but not forced.
        var config = Read(Document, build: 200);
        Assert.True(config.IsValid && config.IsUpdateAvailable && !config.IsForceUpdateRequired && !config.IsServerOnMaintenance);
        // The document has both main_urls and main_urls_alt; the alternative wins.
        Assert.Equal("http://main/", config.MainUrl);
        Assert.Equal(["p", "q"], config.PingUrls);
        Assert.Equal(["r"], config.ExternalResources["references"].Urls);
        // The countries are written "de" and "Fr" but come out in capitals.
        Assert.Equal(["DE", "FR"], config.GDPREnabledCountries.Order());
        Assert.Equal([7], config.EmbraceEnabledBuildNumbers);
        // The chat values aren't in the document, so these are the defaults. "false" and "500" are
        // given as strings and still read as a bool and a number.
        Assert.Equal((false, true, 16384), (config.ShowPatchNote, config.ChatEnabled, config.ChatClientMaxMessageSize));
        Assert.Equal((true, 500), (config.ClientToEtlEnabled, config.ClientToEtlBufferSize));
        Assert.Null(config.ReplaysUrl);
    }

    [Fact]
    public void AnOldBuildLearnsOnlyThatItMustUpdate()
    {
        // One below the 100 of build_numbers, the update is forced and even the main address stays
        // null.
        var config = Read(Document, build: 99);
        Assert.Equal((true, false, null), (config.IsForceUpdateRequired, config.IsValid, config.MainUrl));
    }

    /// <summary>
    /// Each part must match Document to the letter, spaces included; otherwise Replace changes
    /// nothing and the configuration stays valid.
    /// </summary>
    [Theory]
    [InlineData("\"ping_urls\": [\"p\", \"q\"]", "\"ping_urls\": []")]
    [InlineData("\"chat_urls\": [\"c\"]", "\"other\": 1")]
    public void IsInvalidWithoutARoleThatTheGameNeeds(string part, string replacement) =>
        Assert.False(Read(Document.Replace(part, replacement), build: 200).IsValid);

    [Fact]
    public void FailsOnSomethingElseThanAConfiguration() =>
        Assert.Throws<KeyNotFoundException>(() => Read("""{"error":"no"}""", build: 200));

    private static ServerConfig Read(string document, int build) => new("gpgs", JSONUtil.ReadJsonUnwrap(document), build);
}
