using BenchmarkDotNet.Running;

// dotnet run -c Release --project benchmarks -- --filter '*Name*'
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
