using Brindlecourt.Bench;

FirstStart.Run();
