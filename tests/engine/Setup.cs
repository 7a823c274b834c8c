using Xunit.Sdk;
using Xunit.v3;

// There is one world at a time, and one folder of content.
[assembly: Parallelization(Mode = ParallelMode.None)]
