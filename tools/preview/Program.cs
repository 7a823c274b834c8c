using Brindlecourt.Preview;

if (Request.Parse(args) is not { } request)
{
    Console.Error.WriteLine("""
        usage: preview NAME... [--state STATE] [--at SECONDS] [--language ja|en] [-o FILE]

        NAME is a template, such as Prefab/Common/OkDialogBox, or a scene, such as TitleScene. Several make a sheet.
        An effect of the board, such as ExplodeSmallParticle or VanishPieceParticle:Red, becomes a film strip, and so does a piece
        that is hit, such as PackingPiece:3.
        STATE is an animation state to play; SECONDS is how far. Without them, everything has come to rest.
        """);
    return 2;
}

if (request.Names.All(EffectStrip.IsEffect))
{
    new EffectStrip(request).Save();
}
else if (request.Names.All(PieceStrip.IsPiece))
{
    new PieceStrip(request).Save();
}
else
{
    new Sheet(request).Save();
}

Console.WriteLine(request.File);
return 0;
