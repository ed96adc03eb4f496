using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>Answers the HTTP requests for some paths.</summary>
interface IRequestHandler
{
    /// <summary>False if the path belongs to another handler.</summary>
    Task<bool> TryHandle(HttpContext context);
}
