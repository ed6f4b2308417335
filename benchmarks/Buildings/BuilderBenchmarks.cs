using BenchmarkDotNet.Attributes;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Playing;

namespace Murvel.Benchmarks.Buildings;

/// <summary>
/// Builder mode. A frame over a base of 200 buildings may take 1.5 times that of the empty home, and moving a draft over all 4,624
/// cells may allocate nothing. Needs a display.
/// </summary>
[MemoryDiagnoser]
public class BuilderBenchmarks
{
    private const int Buildings = 200;

    private PlaySession _play = null!;

    [GlobalSetup(Target = nameof(FrameOfTheEmptyHome))]
    public void SetUpEmpty() => _play = Start().Pass(2);

    [GlobalSetup(Target = nameof(FrameOfABaseInBuilderMode))]
    public void SetUpBase() => _play = Start().FillBase(Buildings).Press(Key.B).Pass(2);

    [GlobalSetup(Target = nameof(MoveADraftOverAllCells))]
    public void SetUpDraft() => _play = Start().FillBase(Buildings).ChooseBuilding("mur_building_decor_fence_1");

    [GlobalCleanup]
    public void CleanUp() => _play.Dispose();

    [Benchmark(Baseline = true)]
    public void FrameOfTheEmptyHome() => _play.DrawFrame();

    [Benchmark]
    public void FrameOfABaseInBuilderMode() => _play.DrawFrame();

    [Benchmark]
    public void MoveADraftOverAllCells()
    {
        var grid = _play.Battle.Location.Description.BuilderGridSpaceTransform;
        foreach (var cell in new BuilderGridRect(default, grid.GridSizeX, grid.GridSizeY))
            _play.Builder.TutorialMoveDraft(cell);
    }

    private static PlaySession Start() => PlaySession.AtHome(world => world.SetStoryLevel(10), new PlayOptions { Draws = true });
}
