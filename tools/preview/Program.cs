using Brindlecourt.Preview;

if (Request.Parse(args) is not { } request)
{
    Console.Error.WriteLine("""
        usage: preview NAME... [--state STATE] [--at SECONDS] [--language ja|en] [-o FILE]

        NAME is a template, such as Prefab/Common/OkDialogBox, or a scene, such as TitleScene. Several make a sheet.
        STATE is an animation state to play; SECONDS is how far. Without them, everything has come to rest.
        """);
    return 2;
}

new Sheet(request).Save();
Console.WriteLine(request.File);
return 0;
