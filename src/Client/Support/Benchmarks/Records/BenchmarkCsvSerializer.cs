namespace Murvel.Client.Support;

/// <summary>Writes a run's files, of which the last run's are removed first.</summary>
public sealed class BenchmarkCsvSerializer
{
    /// <param name="root">The folder below which the run's own folder is made.</param>
    public BenchmarkCsvSerializer(string root)
    {
        Folder = Path.Combine(root, "Current");
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, recursive: true);
        Directory.CreateDirectory(Folder);
    }

    public string Folder { get; }

    public void SerializeMeta(BenchmarkMetaRecord metaRecord, IEnumerable<BenchmarkScenarioDescription> scenarios) =>
        File.WriteAllText(Path.Combine(Folder, "meta.csv"), BenchmarkMetaRecordCsvSerializer.SerializeToString(metaRecord, scenarios));

    public void SerializeScenario(BenchmarkScenario scenario) => File.WriteAllText(
        Path.Combine(Folder, scenario.Description.Id + ".csv"), BenchmarkRecorderCsvSerializer.SerializeToString(scenario.Recorder));
}
