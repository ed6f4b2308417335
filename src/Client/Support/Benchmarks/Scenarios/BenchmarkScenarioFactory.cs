using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public static class BenchmarkScenarioFactory
{
    public static BenchmarkScenarioDescription Create(string id, string type, RawNode node) => type switch
    {
        "load_locations" or "load_steps" => new LocationsBenchmarkScenarioDescription(id, node),
        "location_chunks" => new LocationChunksBenchmarkScenarioDescription(id, node),
        "max_bot" => new MaxBotBenchmarkScenarioDescription(id, node),
        "load_dialogs" => new LoadDialogsBenchmarkScenarioDescription(id, node),
        "behaviours_reload" => new BehavioursReloadBenchmarkScenarioDescription(id, node),
        "home_jogging" => new HomeJoggingBenchmarkScenarioDescription(id, node),
        _ => new BenchmarkScenarioDescription(id, node),
    };

    /// <exception cref="InvalidDataException">There is no such scenario.</exception>
    public static BenchmarkScenario Create(BenchmarkScenarioDescription description) => description switch
    {
        LocationChunksBenchmarkScenarioDescription chunks => new LocationChunksBenchmarkScenario(chunks),
        MaxBotBenchmarkScenarioDescription bot => new MaxBotBenchmarkScenario(bot),
        BehavioursReloadBenchmarkScenarioDescription behaviours => new BehavioursReloadBenchmarkScenario(behaviours),
        LocationsBenchmarkScenarioDescription { Type: "load_steps" } steps => new LoadStepsBenchmarkScenario(steps),
        LocationsBenchmarkScenarioDescription locations => new LoadLocationsBenchmarkScenario(locations),
        LoadDialogsBenchmarkScenarioDescription dialogs => new LoadDialogsBenchmarkScenario(dialogs),
        HomeJoggingBenchmarkScenarioDescription jogging => new HomeJoggingBenchmarkScenario(jogging),
        { Type: "load_game" } => new LoadGameBenchmarkScenario(description),
        _ => throw new InvalidDataException($"Unknown benchmark scenario type: {description.Type}"),
    };
}
