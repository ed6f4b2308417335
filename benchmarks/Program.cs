// dotnet run -c Release --project benchmarks -- --filter '*Name*'
using BenchmarkDotNet.Running;

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
