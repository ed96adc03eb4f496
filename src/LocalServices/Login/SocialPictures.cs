/*
 * Answers requests for /social/{id}/picture with one SVG drawing, recoloured by the path;
 * AddressOf builds the address that Logins stores in the account, and TryHandle returns false for
 * other paths.
 */
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>The profile pictures of <see cref="LocalLogin"/>: one drawing, in a colour that follows from the id.</summary>
sealed partial class SocialPictures(ServerData data) : IRequestHandler
{
    static readonly string[] colours = ["#4fb6ea", "#66c53a", "#ff7d6b", "#9b6bdf", "#35c2b0", "#f5a623", "#e8476a"];

    public static string AddressOf(string socialId) => $"/social/{Uri.EscapeDataString(socialId)}/picture?size=256";

    public async Task<bool> TryHandle(HttpContext context)
    {
        string path = context.Request.Path;
        if (!Address().IsMatch(path)) return false;
        context.Response.ContentType = "image/svg+xml";
        // The query is not part of the path, so the size has no influence: a character sum of 1500
        // gives 1500 % 7 = 2, the third colour.
        string colour = colours[path.Sum(c => c) % colours.Length];
        await context.Response.WriteAsync(data.ReadText("social_picture.svg").Replace(colours[0], colour));
        return true;
    }

    [GeneratedRegex(@"^/social/\w+/picture$")]
    private static partial Regex Address();
}
