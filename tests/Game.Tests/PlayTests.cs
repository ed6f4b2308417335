using Murvel.Client.Server;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Game.Tests;

public sealed class PlayTests : IDisposable
{
    private const string Loaded = "Application load time";

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-play").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void APlayerAcceptsTheTermsPlaysAndComesBack()
    {
        Assert.SkipWhen(string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")), "There is no display.");
        Assert.SkipUnless(PlayedGame.HasHands, "xdotool isn't installed.");
        var (acceptTerms, quit) = WindowPlan.Draw();

        using (var first = new PlayedGame(_folder))
        {
            first.WaitFor("ShowLicenseDialog");
            first.ClickFor(acceptTerms, "Async \"show_license_dialog\"");
            first.WaitFor(Loaded);
            first.Quit(quit);
        }

        var newcomer = ReadSave();
        using (var second = new PlayedGame(_folder))
        {
            second.WaitFor(Loaded);
            second.CloseTerminal();
            Assert.Contains("Application quit", second.Log);
            Assert.DoesNotContain(newcomer.Auth!, second.Log);
            Assert.DoesNotContain(newcomer.Uid!, second.Log);
        }

        var returned = ReadSave();
        Assert.Equal((newcomer.Name.Value, newcomer.IdUser, newcomer.Uid), (returned.Name.Value, returned.IdUser, returned.Uid));
        Assert.Equal((1, 2), (newcomer.LaunchesCount, returned.LaunchesCount));
    }

    private PlayerData ReadSave()
    {
        using var saves = new LocalSaveSystem(new SaveFolder(_folder), new Log());
        saves.Init();
        return JsonToData.Deserealize<ProfileData>(saves.SearchLastSaveData(out _)).Player;
    }
}
