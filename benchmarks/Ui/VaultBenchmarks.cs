using BenchmarkDotNet.Attributes;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Playing;

namespace Murvel.Benchmarks.Ui;

/// <summary>The pet console with 200 pets. Opening it may take three frames of 33 ms the first time and one after that.</summary>
public class VaultBenchmarks
{
    private PlaySession _play = null!;

    [GlobalSetup]
    public void Start()
    {
        _play = PlaySession.InMidGame();
        var (pets, presets) = (_play.Player.Pets.Pets, _play.References.PetsPresets.Values.ToList());
        while (pets.AllPets.Count < 200)
            pets.AddPetFromReward(presets[pets.AllPets.Count % presets.Count].Id, topUpOffer: false, "", "");
        Open();
    }

    [GlobalCleanup]
    public void End() => _play.Dispose();

    [Benchmark]
    public void Open()
    {
        _play.Game.DialogsManager.CloseAllDialogs();
        _play.Game.DialogsManager.ShowFullscreenDialog(new StatsDialogContext(PetConsoleDialog.Id));
        Frame();
    }

    [Benchmark]
    public void Frame() => _play.Stage.Frame(PlaySession.FrameTime);
}
