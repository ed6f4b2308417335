using BenchmarkDotNet.Attributes;
using Murvel.Fixtures;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Benchmarks.Platform;

/// <summary>The load of the clearing with its meshes and sounds built one by one, and on several cores.</summary>
public class RecipeBenchmarks
{
    private readonly Content _content = FixtureContent.Create();
    private string[] _addresses = [];

    [GlobalSetup]
    public void FindAddresses() => _addresses = [.. Load([]).Assets.Preparable];

    [Benchmark(Baseline = true)]
    public Stage OneByOne() => Load([]);

    [Benchmark]
    public Stage Prepared() => Load(_addresses);

    private Stage Load(string[] prepared)
    {
        var stage = new Stage(_content);
        stage.Assets.Prepare(prepared);
        stage.Assets.Load<SceneObject>("scenes/clearing");
        return stage;
    }
}
