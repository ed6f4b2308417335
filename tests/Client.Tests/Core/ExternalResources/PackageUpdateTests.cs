/*
 * Runs a real server and a real game on one temporary folder and counts how often the localization
 * package is downloaded. InitializeAsync copies the packages and starts the server; a test then
 * puts its own package in place with Offer and starts the game through DownloadsUntil. The game's
 * cache stays in the folder between those starts, so a count of 0 means that the cache was used.
 */
using System.Text;
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Server;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

/// <summary>A server offers texts that the game doesn't carry.</summary>
public sealed class PackageUpdateTests : IAsyncLifetime
{
    private const string Term = "ui_ok_button";

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-packages").FullName;
    private GameServer _server = null!;

    private string Package => Path.Combine(_folder, "packages", "localization_strings.bytes");

    private string Cache => Path.Combine(_folder, "localization_strings.cache");

    public async ValueTask InitializeAsync()
    {
        var own = PlayContent.Packages;
        Directory.CreateDirectory(Path.GetDirectoryName(Package)!);
        // The server gets the whole set, so that a test has to replace just the one package it is
        // about.
        foreach (var file in Directory.GetFiles(own, "*.bytes"))
            File.Copy(file, Path.Combine(_folder, "packages", Path.GetFileName(file)));
        File.WriteAllText(Path.Combine(_folder, "preferences.json"), """{ "license": 1 }""");
        _server = await GameServer.StartAsync(new GameServerOptions
        {
            DataFolder = Path.Combine(_folder, "server"),
            PackagesFolder = Path.GetDirectoryName(Package),
        });
    }

    public async ValueTask DisposeAsync()
    {
        // The server's data lies in the folder, so it has to stop before the folder is deleted.
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void ADownloadIsKeptUntilTheServerHasAnotherOrTheBuildChanges()
    {
        Offer("Fine");
        // The first start finds no cache and downloads, the second finds a fitting one. After that
        // a new text, or the same text under another build number, costs one download each.
        Assert.Equal(1, DownloadsUntil("Fine"));
        Assert.Equal(0, DownloadsUntil("Fine"));
        Offer("Splendid");
        Assert.Equal(1, DownloadsUntil("Splendid"));
        Assert.Equal(1, DownloadsUntil("Splendid", settings => settings with { BuildNumber = AppVersion.BuildNumber + 1 }));
    }

    [Fact]
    public void ADamagedCacheIsDownloadedAgain()
    {
        Offer("Fine");
        DownloadsUntil("Fine");
        // One more character at the end is enough for the cache to be refused, though the server's
        // package is the same.
        File.AppendAllText(Cache, "x");
        Assert.Equal(1, DownloadsUntil("Fine"));
    }

    [Fact]
    public void AWebPageInPlaceOfAPackageIsPassedOver()
    {
        File.WriteAllText(Package, "<html>Please log in to the hotel's network</html>");
        // The page is downloaded and counted, but can't be read as a package, so the text that the
        // game carries is shown.
        Assert.Equal(1, DownloadsUntil("OK"));
    }

    [Fact]
    public void DesignDataThatContradictsItselfEndsInAMessageAndNoGame()
    {
        // The emotion names an animation that animation_views doesn't have. The data can be read,
        // then, and fails when its references are looked up.
        var design = TestContent.LayOver("""{ "emotion_views": { "rude": { "animation_id": "lost" } } }""");
        Offer(Path.Combine(_folder, "packages", "references.bytes"), JSONUtil.ToJsonText(design, minify: true));

        using var game = new StartedGame(_server.Address, _folder);
        game.Until(() => game.Message.IsShow);

        Assert.Contains(game.Log, line => line.Contains("DescriptionException: Key: \"lost\". Collection: \"animation_views\""));
        Assert.True(game.Game is { References: null, World: null });
    }

    /// <summary>Starts the game and waits for a text; gives how often texts were downloaded.</summary>
    private int DownloadsUntil(string text, Func<GameSettings, GameSettings>? change = null)
    {
        using var game = new StartedGame(_server.Address, _folder, change);
        // The text is read after the log has named the download step; earlier the translator might
        // still give the game's own text.
        game.UntilLoaded().Until(() => game.Log.Any(line => line.Contains("Async \"get_localization_strings\"")));
        Assert.Equal(text, Translator.GetTranslation(Term));
        return game.Road.Sent.Count(sent => sent == "localization_strings.bytes");
    }

    private void Offer(string text) => Offer(Package, $$"""{ "{{Term}}": { "English": "{{text}}" } }""");

    private static void Offer(string package, string json)
    {
        var (bytes, archive) = (Encoding.UTF8.GetBytes(json), Array.Empty<byte>());
        // The compressor replaces the empty array by a buffer that may be too long and returns the
        // length used. Resize gets the same variable by reference, so it cuts the new buffer and
        // not the empty one.
        Array.Resize(ref archive, CryptoApi.CompressToBuffer(bytes, bytes.Length, ref archive));
        // The key is applied to the compressed bytes, so whoever reads them has to undo this
        // before unpacking.
        CryptoApi.XorBytesInPlace(CryptoApi.PackageKey, archive);
        File.WriteAllBytes(package, archive);
        // Packages written in quick succession still get different times: "Splendid" has four
        // letters more than "Fine", so its file seems at least four seconds newer.
        File.SetLastWriteTimeUtc(package, DateTime.UtcNow.AddSeconds(json.Length)); // The server looks at the time for changes.
    }
}
