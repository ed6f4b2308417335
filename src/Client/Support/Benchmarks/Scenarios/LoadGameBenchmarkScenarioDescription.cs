/*
 * Registers the load_game type, which needs no settings beyond those of every scenario.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

[TypeKey<BenchmarkScenarioDescription>("load_game")]
public sealed class LoadGameBenchmarkScenarioDescription(string id, RawNode node) : BenchmarkScenarioDescription(id, node);
