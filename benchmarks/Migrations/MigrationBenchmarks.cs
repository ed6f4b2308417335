using BenchmarkDotNet.Attributes;
using Murvel.Samples;
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;

namespace Murvel.Benchmarks.Migrations;

/// <summary>
/// What a player waits for who comes back after two years with a save of the first version. All migrations together should
/// take at most three times as long as parsing the save: a ratio of 4.
/// </summary>
public class MigrationBenchmarks
{
    private string _save = "";

    [GlobalSetup]
    public void Setup() => _save = OldestSave.Write(SampleProfiles.AfterTwoYears());

    [Benchmark(Baseline = true)]
    public object Parse() => JSONUtil.ReadJsonUnwrap(_save);

    [Benchmark]
    public object ParseAndMigrate()
    {
        RawNode save = JSONUtil.ReadJsonUnwrap(_save);
        MigrationManager.Migrate(save);
        return save;
    }
}
