using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public static class BenchmarkScenarioFactory
{
    /// <summary>What a scenario's file may name, besides the kinds of a single location.</summary>
    public static IReadOnlyList<string> ScenarioTypes { get; } =
        ["load_game", "load_locations", "load_dialogs", "load_steps", "max_bot", "auto_use", "home_jogging"];

    /// <summary>An unknown type only fails when it is to run.</summary>
    public static BenchmarkScenarioDescription Create(string id, string type, RawNode node) =>
        FactoryManager.Factory.ContainsKey<BenchmarkScenarioDescription>(type)
            ? FactoryManager.Build<BenchmarkScenarioDescription>(type, id, node)
            : new BenchmarkScenarioDescription(id, node);

    /// <exception cref="InvalidDataException">There is no such scenario.</exception>
    public static BenchmarkScenario Create(BenchmarkScenarioDescription description) =>
        FactoryManager.Factory.ContainsKey<BenchmarkScenario>(description.Type)
            ? FactoryManager.Build<BenchmarkScenario>(description.Type, description)
            : throw new InvalidDataException($"Unknown benchmark scenario type: {description.Type}");
}
