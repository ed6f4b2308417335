// dotnet run -c Release --project benchmarks -- --filter '*Name*'
// dotnet run -c Release --project benchmarks -- peer
using BenchmarkDotNet.Running;
using Murvel.Benchmarks.Peer;

if (args is ["peer"])
    PeerTable.Print();
else
    BenchmarkSwitcher.FromAssembly(typeof(PeerTable).Assembly).Run(args);
