using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>A part of the server that knows the answers to some addresses.</summary>
interface IPlace
{
    /// <summary>False when the address is not one of its own.</summary>
    Task<bool> Answer(HttpContext context);
}
